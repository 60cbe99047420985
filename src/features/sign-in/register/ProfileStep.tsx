/*
 * Collects an adult's name and optional phone as the last step of the registration. The draft
 * lives in this component's state, and a valid one is handed to the parent through `onCreate`. The
 * parent runs the request and reports back through `isCreating`, which locks the fields, and
 * `wasRefused`, which shows an error under them. A refusal does not touch the draft, so the user
 * can try again without retyping.
 */
import { router } from 'expo-router';
import { useRef, useState } from 'react';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Column, ErrorLine, Field, FieldLock, Input, type InputRef } from '@/ui';

import { AuthHeading } from '../steps/AuthHeading';
import { LinkPrompt } from '../steps/LinkPrompt';
import { isProfileValid, type AdultProfile } from './profileRules';

type Props = {
  onCreate: (profile: AdultProfile) => void;
  isCreating: boolean;
  /**
   * RegisterScreen sets this for as long as the creation request holds an error.
   */
  wasRefused: boolean;
};

export function ProfileStep({ onCreate, isCreating, wasRefused }: Props) {
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [phone, setPhone] = useState('');
  // These let the keyboard's next key walk from the first name to the last name and on to the
  // phone.
  const lastNameField = useRef<InputRef>(null);
  const phoneField = useRef<InputRef>(null);

  // Holds the text as typed. Whether it is valid, and how the phone is trimmed, is settled in
  // profileRules.
  const profile = { firstName, lastName, phone };
  const isValid = isProfileValid(profile);

  // The phone field's done key calls this too, and a disabled button does not stop that key, so
  // validity is checked here again. With a first name of two spaces and the last name "Roig",
  // nothing is sent.
  function create() {
    if (isValid) onCreate(profile);
  }

  return (
    <>
      <AuthHeading title={t('register.adultName.title')}>
        {t('register.adultName.hint')}
      </AuthHeading>
      <Column gap="md">
        <FieldLock value={isCreating}>
          <Field inline label={t('profile.firstName')}>
            <Input
              testID="input-first-name"
              value={firstName}
              onChangeText={setFirstName}
              placeholder={t('profile.firstName')}
              autoCapitalize="words"
              autoFocus
              returnKeyType="next"
              onSubmitEditing={() => lastNameField.current?.focus()}
            />
          </Field>
          <Field inline label={t('profile.lastName')}>
            <Input
              ref={lastNameField}
              testID="input-last-name"
              value={lastName}
              onChangeText={setLastName}
              placeholder={t('profile.lastName')}
              autoCapitalize="words"
              returnKeyType="next"
              onSubmitEditing={() => phoneField.current?.focus()}
            />
          </Field>
          <Field inline label={`${t('common.phone')} (${t('common.optional')})`}>
            <Input
              ref={phoneField}
              testID="input-phone"
              value={phone}
              onChangeText={setPhone}
              placeholder={t('common.phone')}
              keyboardType="phone-pad"
              returnKeyType="done"
              onSubmitEditing={create}
            />
          </Field>
        </FieldLock>
      </Column>
      {wasRefused && (
        <ErrorLine align="center" testID="register-error">
          {t('auth.invalidCode')}
        </ErrorLine>
      )}
      <Button
        variant="cta"
        size="lg"
        full
        testID="btn-create-account"
        disabled={!isValid}
        loading={isCreating}
        onPress={create}
      >
        {t('auth.createAccount')}
      </Button>
      <LinkPrompt
        text={t('legal.registerAcceptPrefix')}
        link={t('legal.privacyPolicy')}
        testID="link-privacy-policy"
        onPress={() => router.push(routes.public.page('politica-privacitat'))}
      />
    </>
  );
}
