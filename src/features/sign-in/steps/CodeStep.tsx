/*
 * Asks for the code that was sent to an address and hands it to the parent for checking. The
 * digits typed so far are kept here, while the parent owns the request and tells this step whether
 * it is running or was refused. The resend line runs its own countdown, and leaving for another
 * address goes through one callback, whether by link or by going back.
 */
import { useState, type ReactNode } from 'react';

import { t } from '@/i18n';
import { Button, Card, Dot, ErrorLine, Row, space, T, Text, TextLink, useBackAction } from '@/ui';

import { AuthHeading } from './AuthHeading';
import { CODE_LENGTH, CodeInput } from './CodeInput';
import { useResendCountdown } from './useResendCountdown';

type Props = {
  email: string;
  onVerify: (code: string) => void;
  isVerifying: boolean;
  wasRefused: boolean;
  onResend: () => void;
  onChangeEmail: () => void;
  /**
   * Supplied by the parent, so that each flow using this step can name its own button and error.
   */
  testIDs: { verify: string; error: string };
  /** Further errors, drawn above the button. */
  children?: ReactNode;
};

export function CodeStep({
  email,
  onVerify,
  isVerifying,
  wasRefused,
  onResend,
  onChangeEmail,
  testIDs,
  children,
}: Props) {
  const [code, setCode] = useState('');
  const verify = () => onVerify(code);
  // Going back does the same as the link for changing the address.
  useBackAction(onChangeEmail);

  return (
    <>
      <AuthHeading title={t('auth.codeTitle')}>
        {t('auth.codeSentPrefix')}{' '}
        <Text tone="primary" weight={600}>
          {email}
        </Text>
      </AuthHeading>
      <CodeInput code={code} invalid={wasRefused} onChange={setCode} onSubmit={verify} />
      {wasRefused && (
        <ErrorLine align="center" testID={testIDs.error}>
          {t('auth.invalidCode')}
        </ErrorLine>
      )}
      {children}
      <Button
        variant="cta"
        size="lg"
        full
        testID={testIDs.verify}
        disabled={code.length !== CODE_LENGTH}
        loading={isVerifying}
        onPress={verify}
      >
        {t('auth.verifyCode')}
      </Button>
      <Row justify="between" padX="xs" wrap>
        <ResendLine onResend={onResend} />
        <TextLink testID="btn-change-email" onPress={onChangeEmail}>
          {t('auth.changeEmail')}
        </TextLink>
      </Row>
      <Card row gap="sm" pad={space.md} tint={T.surfaceMuted}>
        <Dot color={T.teal} size={6} />
        <Text variant="caption" flex>
          {t('auth.checkSpam')}
        </Text>
      </Card>
    </>
  );
}

/**
 * A component of its own, so that the countdown redraws this line and not the whole step.
 */
function ResendLine({ onResend }: { onResend: () => void }) {
  const { secondsLeft, restart } = useResendCountdown();

  function resend() {
    // Restarted as the request goes out and not when it is answered, so the link gives way to the
    // countdown at once.
    restart();
    onResend();
  }

  // Both forms share a test ID, so a test finds the line whether or not it can be pressed.
  return secondsLeft > 0 ? (
    <Text variant="small" testID="btn-resend">
      {t('auth.resendIn', { seconds: secondsLeft })}
    </Text>
  ) : (
    <TextLink testID="btn-resend" onPress={resend}>
      {t('auth.resendCode')}
    </TextLink>
  );
}
