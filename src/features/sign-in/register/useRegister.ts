import { useState } from 'react';

import {
  authApi,
  errorStatus,
  type EmailBody,
  type EmailCodeBody,
  type RegistrationBody,
} from '@/api-client';
import { routes } from '@/shell/routes';
import { useAuthStore } from '@/store/auth.store';
import { usePlayerStore } from '@/store/player.store';
import { useAlertingMutation } from '@/ui';

import { NO_ALERTS } from '../steps/stepErrors';
import { useNextScreen } from '../steps/useNextScreen';

/** The three requests that create a family account. */
export function useRegister() {
  // The field may name another address by the time the code has gone out.
  const [codeSentTo, setCodeSentTo] = useState('');
  const isRegisterCodeSent = codeSentTo !== '';
  // Kept apart from the request's own error, so that its text stays up while the next try runs.
  const [refusalStatus, setRefusalStatus] = useState<number | null>(null);
  const [attempt, setAttempt] = useState(0);
  const moveOnTo = useNextScreen();

  const codeRequest = useAlertingMutation({
    ...NO_ALERTS,
    opening: isRegisterCodeSent,
    mutationFn: (body: EmailBody) => authApi.requestRegisterCode(body),
    onSuccess(_, { email }) {
      setCodeSentTo(email);
      setRefusalStatus(null);
    },
    onError: (error) => setRefusalStatus(errorStatus(error)),
  });
  const validation = useAlertingMutation({
    ...NO_ALERTS,
    opening: attempt,
    mutationFn: (body: EmailCodeBody) => authApi.validateRegisterCode(body),
  });
  const creation = useAlertingMutation({
    mutationFn: async (body: RegistrationBody) => (await authApi.verifyRegisterCode(body)).data,
    errorAlert: false,
    onAccepted(token) {
      // Any child still selected belongs to whoever used this phone before.
      usePlayerStore.getState().clearPlayer();
      useAuthStore.getState().setAuth(token);
      moveOnTo(routes.home);
    },
  });

  return {
    requestRegisterCode: codeRequest.mutate,
    isRequestingRegisterCode: codeRequest.isPending,
    isRegisterCodeSent,
    codeSentTo,
    isEmailAlreadyRegistered: refusalStatus === 409,
    isRateLimited: refusalStatus === 429,
    resetRegisterCodeSent: () => {
      setCodeSentTo('');
      setRefusalStatus(null);
    },

    validateRegisterCode: validation.mutate,
    validateRegisterCodeError: validation.error,
    isValidatingCode: validation.isPending,
    /** The e-mail and code that the server accepted, which the account's creation sends again. */
    validatedCode: validation.isSuccess ? validation.variables : undefined,
    resetValidateRegisterCode: () => setAttempt(attempt + 1),

    verifyRegisterCode: creation.mutate,
    verifyRegisterCodeError: creation.error,
    isVerifyingRegister: creation.isPending,
  };
}
