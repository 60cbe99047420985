/*
 * Draws the agenda's routes inside the app's shared stack layout.
 */
import { StackLayout } from '@/shell/StackLayout';

export function AgendaLayout() {
  return <StackLayout />;
}
