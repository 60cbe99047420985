import { StackLayout } from '@/shell/StackLayout';

/** The administrators' layout above it has already checked the role. */
export function AdminPlayersLayout() {
  return <StackLayout />;
}
