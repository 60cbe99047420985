import { indexAnchor, StackLayout } from '@/shell/StackLayout';

/** A public page opened from a link has the landing beneath it. */
export const unstable_settings = indexAnchor;

/** Unguarded: visitors and signed-in users alike may open every public page. */
export function PublicLayout() {
  return <StackLayout />;
}
