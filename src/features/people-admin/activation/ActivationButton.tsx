import { t } from '@/i18n';
import { Button, type ButtonProps, type ButtonVariant } from '@/ui';

import { type Activation, confirmActivation } from './confirmActivation';

type Props = Activation &
  Pick<ButtonProps, 'size' | 'loading' | 'testID'> & {
    /** The look of the button that switches back on; the one that switches off is always red. */
    activateVariant: ButtonVariant;
  };

/** Reads as the title of the question that it asks. */
export function ActivationButton({ activateVariant, size, loading, testID, ...activation }: Props) {
  const { isActive, wording } = activation;

  return (
    <Button
      full
      size={size}
      variant={isActive ? 'danger' : activateVariant}
      loading={loading}
      onPress={() => confirmActivation(activation)}
      testID={testID}
    >
      {t((isActive ? wording.deactivate : wording.activate).title)}
    </Button>
  );
}
