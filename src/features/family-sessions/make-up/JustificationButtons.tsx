/*
 * Offers two ways to supply a justification, a photo or a file, and passes the chosen source to
 * the caller, which does the picking and sending. Both the new request and the resubmission use
 * it, so it holds no state.
 */
import { t } from '@/i18n';
import { Button, Column } from '@/ui';

import type { JustificationSource } from './pickJustification';

type Props = {
  onPick: (source: JustificationSource) => void;
  /** A document is already held, so neither button leads. */
  attached?: boolean;
  /**
   * Busy and disabled states reach both buttons together, so a second source can't be picked
   * meanwhile.
   */
  loading?: boolean;
  disabled?: boolean;
  photoTestID: string;
  fileTestID: string;
};

export function JustificationButtons({
  onPick,
  attached,
  loading,
  disabled,
  photoTestID,
  fileTestID,
}: Props) {
  return (
    <Column>
      <Button
        full
        variant={attached ? 'outline' : 'primary'}
        icon="image"
        loading={loading}
        disabled={disabled}
        onPress={() => onPick('photo')}
        testID={photoTestID}
      >
        {t('recovery.new.uploadPhotoCta')}
      </Button>
      <Button
        full
        variant="outline"
        icon="file-text"
        loading={loading}
        disabled={disabled}
        onPress={() => onPick('file')}
        testID={fileTestID}
      >
        {t('recovery.new.uploadFileCta')}
      </Button>
    </Column>
  );
}
