/*
 * Signs a user in with a code sent by email, or by biometrics where that is on offer. Until a code
 * has been sent it shows the address form, and afterwards the form for the code. The step and its
 * requests live in useAuth; this component holds only the address being typed.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button } from '@/ui';

import { AuthFrame } from '../frame/AuthFrame';
import { CodeStep } from '../steps/CodeStep';
import { EmailStep } from '../steps/EmailStep';
import { LinkPrompt } from '../steps/LinkPrompt';
import { useAuth } from './useAuth';

export function LoginScreen() {
  const auth = useAuth();
  // The code is checked and sent again with the address that it went to, not with what the field
  // says by then.
  const { codeSentTo } = auth;
  const [email, setEmail] = useState('');

  // The last verification is cleared first, so an earlier refusal does not linger over the new
  // code.
  function sendCode(address: string) {
    auth.resetVerifyCode();
    auth.requestCode({ email: address });
  }

  // Clearing the sent code is what brings back the first step. The typed address is kept, since
  // its state lives above both steps.
  function changeEmail() {
    auth.resetVerifyCode();
    auth.resetCodeSent();
  }

  if (auth.isCodeSent) {
    return (
      <AuthFrame onStepBack={changeEmail}>
        <CodeStep
          email={codeSentTo}
          onVerify={(code) => auth.verifyCode({ email: codeSentTo, code })}
          isVerifying={auth.isVerifying}
          wasRefused={auth.verifyCodeError !== null}
          onResend={() => sendCode(codeSentTo)}
          onChangeEmail={changeEmail}
          testIDs={{ verify: 'btn-verify-code', error: 'verify-error' }}
        />
      </AuthFrame>
    );
  }

  return (
    <AuthFrame>
      <EmailStep
        title={t('auth.loginTitle')}
        email={email}
        onChangeEmail={setEmail}
        // A keyboard adds a space after an address that it suggests.
        onSend={() => sendCode(email.trim())}
        isSending={auth.isRequestingCode}
      >
        {auth.hasBiometric && (
          <Button
            variant="outline"
            icon="smartphone"
            full
            testID="btn-biometric"
            loading={auth.isBiometricLogging}
            onPress={auth.biometricLogin}
          >
            {t('auth.biometricPrompt')}
          </Button>
        )}
        <LinkPrompt
          text={t('auth.noAccount')}
          link={t('auth.register')}
          testID="link-to-register"
          onPress={() => router.replace(routes.register)}
        />
      </EmailStep>
    </AuthFrame>
  );
}
