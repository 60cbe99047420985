import { StackLayout } from '@/shell/StackLayout';

/** Unguarded: a signed-in user may open these screens too, to sign in as someone else. */
export function AuthLayout() {
  return <StackLayout />;
}
