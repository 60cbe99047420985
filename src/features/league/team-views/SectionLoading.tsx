/*
 * Shows the compact loading state shared by the calendar, squad and standings views.
 */
import { LoadingState } from '@/ui';

export function SectionLoading() {
  return <LoadingState compact testID="league-section-loading" />;
}
