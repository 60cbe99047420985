import { StackLayout } from '@/shell/StackLayout';

/** The list of players, with each child's file above it. Any signed-in user may enter. */
export function JugadorsLayout() {
  return <StackLayout />;
}
