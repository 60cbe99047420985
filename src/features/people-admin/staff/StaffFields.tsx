/*
 * Renders the text inputs of the staff sheet, all bound to the editor's form. A shared helper
 * builds the value and change handler of each input, and refs let the return key walk from the
 * e-mail through the names to the speciality. With an existing member only the speciality and the
 * bio can be typed.
 */
import { useRef } from 'react';

import { t } from '@/i18n';
import { Input, type InputProps, type InputRef, ValueRow } from '@/ui';

import type { StaffForm } from './staffRules';
import type { StaffEditor } from './useStaffEditor';

/**
 * `submit` sends the submit event without blurring the input, so the keyboard stays up while
 * `onSubmitEditing` moves the focus.
 */
const GOES_ON: InputProps = { returnKeyType: 'next', submitBehavior: 'submit' };

/** The e-mail and the names belong to the account, so they are typed only for a new member. */
export function StaffFields({ editor }: { editor: StaffEditor }) {
  const { member, form, change } = editor;
  const firstName = useRef<InputRef>(null);
  const lastName = useRef<InputRef>(null);
  const speciality = useRef<InputRef>(null);

  // `globalAccess` is excluded because its form value is a boolean and an input needs text.
  function field(name: Exclude<keyof StaffForm, 'globalAccess'>, label: string): InputProps {
    return {
      'aria-label': label,
      placeholder: label,
      value: form[name],
      // Passes on just the one field that changed: typing Roc as the first name calls `change({
      // firstName: 'Roc' })`.
      onChangeText: (text) => change({ [name]: text }),
    };
  }

  // The speciality input stands outside the branch, so its ref is attached in both modes and the
  // last name can hand the focus to it.
  return (
    <>
      {member ? (
        <ValueRow label={t('common.email')} value={member.email} />
      ) : (
        <>
          <Input
            {...field('email', t('common.email'))}
            {...GOES_ON}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            onSubmitEditing={() => firstName.current?.focus()}
          />
          <Input
            {...field('firstName', t('profile.firstName'))}
            {...GOES_ON}
            ref={firstName}
            autoCapitalize="words"
            onSubmitEditing={() => lastName.current?.focus()}
          />
          <Input
            {...field('lastName', t('profile.lastName'))}
            {...GOES_ON}
            ref={lastName}
            autoCapitalize="words"
            onSubmitEditing={() => speciality.current?.focus()}
          />
        </>
      )}
      <Input
        {...field('speciality', t('admin.staffScreen.specialityPlaceholder'))}
        ref={speciality}
        autoCapitalize="sentences"
      />
      <Input {...field('bio', t('admin.staffScreen.bioPlaceholder'))} multiline maxHeight={140} />
    </>
  );
}
