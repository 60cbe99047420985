import { t } from '@/i18n';
import { Button, type ButtonProps, type ButtonVariant } from '@/ui';

import type { ActivationWording } from './activationQuestion';

type Props = Pick<ButtonProps, 'size' | 'loading' | 'onPress' | 'testID'> & {
  /** The state before the change. */
  isActive: boolean;
  wording: ActivationWording;
  /** The look of the button that switches back on; the one that switches off is always red. */
  activateVariant: ButtonVariant;
};

/** Reads as the title of the question that it leads to. */
export function ActivationButton({ isActive, wording, activateVariant, ...button }: Props) {
  return (
    <Button full variant={isActive ? 'danger' : activateVariant} {...button}>
      {t((isActive ? wording.deactivate : wording.activate).title)}
    </Button>
  );
}
