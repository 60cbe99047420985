/*
 * Draws the no and yes buttons of a ballot and reports a press as `onVote(false)` or
 * `onVote(true)`. Nothing is asked before a no, so a caller that wants a confirmation puts it
 * inside `onVote`.
 */
import { t } from '@/i18n';
import { Button, Row } from '@/ui';

type Props = {
  onVote: (accept: boolean) => void;
  disabled: boolean;
  /** The two buttons add "-reject" and "-accept" to it. */
  testIDPrefix: string;
};

export function VoteButtons({ onVote, disabled, testIDPrefix }: Props) {
  return (
    <Row reflow justify="end">
      <Button
        size="sm"
        variant="outline"
        disabled={disabled}
        onPress={() => onVote(false)}
        testID={`${testIDPrefix}-reject`}
      >
        {t('league.proposals.voteNo')}
      </Button>
      <Button
        size="sm"
        variant="cta"
        disabled={disabled}
        onPress={() => onVote(true)}
        testID={`${testIDPrefix}-accept`}
      >
        {t('league.proposals.voteYes')}
      </Button>
    </Row>
  );
}
