/*
 * Asks for the address that a code is sent to. It keeps no state: the parent owns the text, runs
 * the request and passes any errors or links as children. The button and the keyboard's send key
 * both call `onSend`.
 */
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { Button, Column, Field, Input } from '@/ui';

import { AuthHeading } from './AuthHeading';

type Props = {
  title: string;
  email: string;
  onChangeEmail: (email: string) => void;
  /**
   * Takes no address, so the parent sends the one it holds and can tidy it first, as
   * RegisterScreen does by trimming.
   */
  onSend: () => void;
  isSending: boolean;
  /** Drawn under the send button. */
  children: ReactNode;
};

export function EmailStep({ title, email, onChangeEmail, onSend, isSending, children }: Props) {
  // The logo is larger here than the heading's default, 132 against 96.
  return (
    <>
      <AuthHeading title={title} logoSize={132}>
        {t('auth.emailIntro')}
      </AuthHeading>
      <Column gap="lg">
        <Field inline label={t('common.email')}>
          <Input
            testID="input-email"
            value={email}
            onChangeText={onChangeEmail}
            onSubmitEditing={onSend}
            placeholder={t('auth.emailPlaceholder')}
            keyboardType="email-address"
            autoComplete="email"
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            returnKeyType="send"
          />
        </Field>
        <Button
          variant="cta"
          size="lg"
          full
          testID="btn-send-code"
          disabled={email === ''}
          loading={isSending}
          onPress={onSend}
        >
          {t('auth.sendCode')}
        </Button>
        {children}
      </Column>
    </>
  );
}
