/*
 * Validates a profile with its chosen level; while there is none (null, undefined or 0) the button
 * is disabled, changes its label and passes nothing on.
 */
import { t } from '@/i18n';
import { Button } from '@/ui';

type Props = {
  /** A profile cannot be validated without a level. */
  nivellId: number | null | undefined;
  onValidate: (nivellId: number) => void;
  disabled: boolean;
  testID: string;
};

export function ValidateProfileButton({ nivellId, onValidate, disabled, testID }: Props) {
  return (
    <Button
      full
      disabled={disabled || !nivellId}
      onPress={() => nivellId && onValidate(nivellId)}
      testID={testID}
    >
      {t(nivellId ? 'admin.validarPerfil.cta' : 'admin.validarPerfil.calNivell')}
    </Button>
  );
}
