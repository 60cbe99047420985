import { t } from '@/i18n';
import { Button, confirmaAccioDelicada, Row } from '@/ui';

type Props = {
  onVote: (accept: boolean) => void;
  disabled: boolean;
  /** The two buttons add "-reject" and "-accept" to it. */
  testIDPrefix: string;
};

/** A yes goes out at once. A no sinks the whole matter, so it asks first. */
export function VoteButtons({ onVote, disabled, testIDPrefix }: Props) {
  const no = t('league.proposals.voteNo');
  const reject = () =>
    confirmaAccioDelicada({
      titol: no,
      cos: t('league.proposals.voteNoConfirm'),
      confirmar: no,
      onConfirmar: () => onVote(false),
    });

  return (
    <Row reflow justify="end">
      <Button
        size="sm"
        variant="outline"
        disabled={disabled}
        onPress={reject}
        testID={`${testIDPrefix}-reject`}
      >
        {no}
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
