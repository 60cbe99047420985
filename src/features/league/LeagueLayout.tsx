import { StackLayout } from '@/shell/StackLayout';

/** Open to every role: the server decides what each member sees and may do. */
export function LeagueLayout() {
  return <StackLayout />;
}
