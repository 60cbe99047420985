/*
 * Renders the shared stack layout as it is, without passing options.
 */
import { StackLayout } from '@/shell/StackLayout';

export function CompteLayout() {
  return <StackLayout />;
}
