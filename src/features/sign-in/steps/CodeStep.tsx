import { useState, type ReactNode } from 'react';

import { t } from '@/i18n';
import { Button, Card, Dot, Row, space, T, Text, TextLink } from '@/ui';

import { CODE_LENGTH, CodeInput } from './CodeInput';
import { StepError, StepHeading } from './stepParts';
import { useResendCountdown } from './useResendCountdown';

type Props = {
  email: string;
  onVerify: (code: string) => void;
  isVerifying: boolean;
  wasRefused: boolean;
  onResend: () => void;
  onChangeEmail: () => void;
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

  return (
    <>
      <StepHeading title={t('auth.codeTitle')}>
        {t('auth.codeSentPrefix')}{' '}
        <Text tone="primary" weight={600}>
          {email}
        </Text>
      </StepHeading>
      <CodeInput code={code} invalid={wasRefused} onChange={setCode} onSubmit={verify} />
      {wasRefused && <StepError testID={testIDs.error}>{t('auth.invalidCode')}</StepError>}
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

function ResendLine({ onResend }: { onResend: () => void }) {
  const { secondsLeft, restart } = useResendCountdown();

  function resend() {
    restart();
    onResend();
  }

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
