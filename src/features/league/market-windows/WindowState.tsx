/*
 * Shows whether a window is open as a coloured pill; null and undefined read as closed, like
 * false.
 */
import { t } from '@/i18n';
import { Badge } from '@/ui';

type Props = { isOpen: boolean | null | undefined; testID: string };

export function WindowState({ isOpen, testID }: Props) {
  return (
    <Badge pill tone={isOpen ? 'accent' : 'neutral'} testID={testID}>
      {t(isOpen ? 'league.market.isOpen' : 'league.market.isClosed')}
    </Badge>
  );
}
