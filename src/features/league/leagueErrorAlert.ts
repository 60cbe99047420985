import { leagueErrorText } from '@/api-client';
import type { TextKey } from '@/i18n';

/** The `errorAlert` of a league write: the screen's text for the status, then the server's words. */
export function leagueErrorAlert(title: string, keysByStatus?: Partial<Record<number, TextKey>>) {
  return (error: Error) => ({ title, message: leagueErrorText(error, keysByStatus) ?? undefined });
}
