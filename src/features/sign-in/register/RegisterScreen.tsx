/*
 * Picks one of three registration steps from what the requests have achieved so far: an accepted
 * code shows the profile, a sent code shows the code entry, and otherwise the address is asked
 * for. There is no step counter, so going back means resetting the request state that led forward.
 * The steps only draw and report; the requests and their errors live in `useRegister`.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { ErrorLine } from '@/ui';

import { AuthFrame } from '../frame/AuthFrame';
import { CodeStep } from '../steps/CodeStep';
import { EmailStep } from '../steps/EmailStep';
import { LinkPrompt } from '../steps/LinkPrompt';
import { registrationBody } from './profileRules';
import { ProfileStep } from './ProfileStep';
import { useRegister } from './useRegister';

export function RegisterScreen() {
  const register = useRegister();
  const { codeSentTo, validatedCode } = register;
  // What the field shows, which may differ from `codeSentTo`, the address that the later requests
  // use.
  const [email, setEmail] = useState('');

  // Serves both the first send and a resend. Validation starts afresh, so that the refusal of an
  // old code is not held against the new one.
  function sendCode(address: string) {
    register.resetValidateRegisterCode();
    register.requestRegisterCode({ email: address });
  }

  // Emptying the sent address is what brings the first step back. The typed address is kept here,
  // so the field is still filled in.
  function changeEmail() {
    register.resetValidateRegisterCode();
    register.resetRegisterCodeSent();
  }

  // Tested before `isRegisterCodeSent`, which is still true at this point because the sent address
  // is kept. The other way round, the profile would not be reached.
  if (validatedCode) {
    return (
      <AuthFrame onStepBack={stayOnStep}>
        <ProfileStep
          onCreate={(profile) =>
            register.verifyRegisterCode(registrationBody(validatedCode, profile))
          }
          isCreating={register.isVerifyingRegister}
          wasRefused={register.verifyRegisterCodeError !== null}
        />
      </AuthFrame>
    );
  }

  if (register.isRegisterCodeSent) {
    return (
      <AuthFrame onStepBack={changeEmail}>
        <CodeStep
          email={codeSentTo}
          onVerify={(code) => register.validateRegisterCode({ email: codeSentTo, code })}
          isVerifying={register.isValidatingCode}
          wasRefused={register.validateRegisterCodeError !== null}
          onResend={() => sendCode(codeSentTo)}
          onChangeEmail={changeEmail}
          testIDs={{ verify: 'btn-next-profile', error: 'code-error' }}
        >
          {register.isRateLimited && (
            <ErrorLine align="center" testID="code-rate-limited">
              {t('auth.tooManyRequests')}
            </ErrorLine>
          )}
        </CodeStep>
      </AuthFrame>
    );
  }

  // The two refusals below come from one status, so they do not show together.
  return (
    <AuthFrame>
      <EmailStep
        title={t('auth.registerTitle')}
        email={email}
        onChangeEmail={setEmail}
        // A keyboard adds a space after an address that it suggests.
        onSend={() => sendCode(email.trim())}
        isSending={register.isRequestingRegisterCode}
      >
        {register.isEmailAlreadyRegistered && (
          <ErrorLine align="center" testID="register-email-exists">
            {t('auth.emailAlreadyRegistered')}
          </ErrorLine>
        )}
        {register.isRateLimited && (
          <ErrorLine align="center" testID="register-rate-limited">
            {t('auth.tooManyRequests')}
          </ErrorLine>
        )}
        <LinkPrompt
          text={t('auth.alreadyHaveAccount')}
          link={t('auth.login')}
          testID="link-to-login"
          onPress={() => router.replace(routes.login)}
        />
      </EmailStep>
    </AuthFrame>
  );
}

/** Once the code has been accepted there is no earlier step to return to. */
function stayOnStep() {}
