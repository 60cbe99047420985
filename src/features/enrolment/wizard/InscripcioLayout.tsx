/*
 * Wraps the shared StackLayout, adding no options of its own.
 */
import { StackLayout } from '@/shell/StackLayout';

export function InscripcioLayout() {
  return <StackLayout />;
}
