/*
 * Draws a season select and a category select in one row. It holds no state: values, options and
 * setters all come from `choice`, so the caller owns the choice and can use it for its own
 * queries.
 */
import { t } from '@/i18n';
import { Row, SelectField } from '@/ui';

import type { CompetitionChoice } from './useCompetitionChoice';

type Props = {
  choice: CompetitionChoice;
  /** The two selects add "-season" and "-category" to it. */
  testIDPrefix: string;
};

export function CompetitionSelects({ choice, testIDPrefix }: Props) {
  return (
    <Row reflow="early" gap="md" align="start">
      <SelectField
        flex
        label={t('league.admin.season')}
        value={choice.seasonId}
        onChange={choice.setSeasonId}
        options={choice.seasonOptions}
        testID={`${testIDPrefix}-season`}
      />
      <SelectField
        flex
        label={t('league.admin.category')}
        value={choice.categoryId}
        onChange={choice.setCategoryId}
        options={choice.categoryOptions}
        testID={`${testIDPrefix}-category`}
      />
    </Row>
  );
}
