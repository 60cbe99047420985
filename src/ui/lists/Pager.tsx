/*
 * Draws a previous button, the range of rows on show and a next button for a numbered list. It
 * keeps no page of its own: a press hands the neighbouring page number to `onPageChange`, and the
 * range moves once the caller passes that number back as `page`.
 */
import { t } from '@/i18n';

import { Button } from '../primitives/Button';
import { Row } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { pageWindow } from './pageWindow';

type PagerProps = {
  /** Counts from 0. */
  page: number;
  pageSize?: number;
  total: number;
  onPageChange: (page: number) => void;
  /** Also shown when every row fits on one page. */
  showSinglePage?: boolean;
  /** The buttons and the text add "-prev", "-next" and "-pager" to it. */
  testIDPrefix: string;
};

/** "Anteriors", "21–40 de 45", "Següents". */
export function Pager({
  page,
  pageSize = 20,
  total,
  onPageChange,
  showSinglePage = false,
  testIDPrefix,
}: PagerProps) {
  const { from, to, hasPrev, hasNext } = pageWindow(page, pageSize, total);
  // A total of 0 hides the pager even with `showSinglePage`. With 20 rows at 20 a page there is
  // neither a previous nor a next page, so that flag alone decides.
  if (total <= 0 || !(hasPrev || hasNext || showSinglePage)) return null;

  return (
    <Row reflow justify="between">
      <Button
        variant="outline"
        size="sm"
        disabled={!hasPrev}
        onPress={() => onPageChange(page - 1)}
        testID={`${testIDPrefix}-prev`}
      >
        {t('coins.prevPage')}
      </Button>
      <Text variant="small" align="center" flex testID={`${testIDPrefix}-pager`}>
        {t('coins.pager', { from, to, total })}
      </Text>
      <Button
        variant="outline"
        size="sm"
        disabled={!hasNext}
        onPress={() => onPageChange(page + 1)}
        testID={`${testIDPrefix}-next`}
      >
        {t('coins.nextPage')}
      </Button>
    </Row>
  );
}
