import { useEffect, useState } from 'react';

import { authApi, type AuthToken, type EmailBody, type EmailCodeBody } from '@/api-client';
import { t } from '@/i18n';
import { hasBiometrics, promptBiometrics } from '@/platform/biometrics';
import { useAuthStore } from '@/store/auth.store';
import { useAlertingMutation } from '@/ui';

import { NO_ALERTS } from '../steps/stepErrors';
import { useNextScreen } from '../steps/useNextScreen';
import { navigateAfterAuth } from './navigateAfterAuth';

/** The two ways of signing in. Each stays busy until the next screen has replaced this one. */
export function useAuth() {
  // The field may name another address by the time the code has gone out.
  const [codeSentTo, setCodeSentTo] = useState('');
  const isCodeSent = codeSentTo !== '';
  const [attempt, setAttempt] = useState(0);
  const hasBiometric = useHasBiometric();
  const moveOnTo = useNextScreen();

  function startSession(token: AuthToken): Promise<void> {
    useAuthStore.getState().setAuth(token);
    return navigateAfterAuth(token.user, moveOnTo);
  }

  const codeRequest = useAlertingMutation({
    ...NO_ALERTS,
    opening: isCodeSent,
    mutationFn: (body: EmailBody) => authApi.requestCode(body),
    onSuccess: (_, { email }) => setCodeSentTo(email),
  });
  const verification = useAlertingMutation({
    ...NO_ALERTS,
    opening: attempt,
    mutationFn: async (body: EmailCodeBody) => (await authApi.verifyCode(body)).data,
    onAccepted: startSession,
  });
  const biometricSignIn = useAlertingMutation({
    ...NO_ALERTS,
    mutationFn: refreshByBiometrics,
    onAccepted: startSession,
  });

  return {
    requestCode: codeRequest.mutate,
    isRequestingCode: codeRequest.isPending,
    isCodeSent,
    codeSentTo,
    resetCodeSent: () => setCodeSentTo(''),

    verifyCode: verification.mutate,
    verifyCodeError: verification.error,
    isVerifying: verification.isPending,
    resetVerifyCode: () => setAttempt(attempt + 1),

    hasBiometric,
    biometricLogin: () => biometricSignIn.mutate(),
    isBiometricLogging: biometricSignIn.isPending,
  };
}

async function refreshByBiometrics(): Promise<AuthToken> {
  const { refreshToken } = useAuthStore.getState();
  if (!refreshToken) throw new Error('No refresh token');
  if (!(await promptBiometrics(t('auth.biometricPrompt'))))
    throw new Error('Biometric authentication failed');
  return (await authApi.refresh(refreshToken)).data;
}

/** Biometrics only unlock the stored refresh token, so without one there is nothing to offer. */
function useHasBiometric(): boolean {
  const refreshToken = useAuthStore((state) => state.refreshToken);
  const [isDeviceReady, setDeviceReady] = useState(false);

  useEffect(() => {
    if (refreshToken === null) return;
    // A device that cannot tell keeps its last answer.
    hasBiometrics().then(setDeviceReady, () => {});
  }, [refreshToken]);

  return isDeviceReady && refreshToken !== null;
}
