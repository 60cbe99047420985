import { StackLayout } from '@/shell/StackLayout';

/** Open to every signed-in user: each screen chooses what a role may see. */
export function SessionsLayout() {
  return <StackLayout />;
}
