import { useState } from 'react';

import { meApi, queryKeys, unwrapList, type MePhone, type MeProfile } from '@/api-client';
import { t } from '@/i18n';
import {
  Badge,
  IconButton,
  Input,
  ListCard,
  ListRow,
  Row,
  Section,
  TextLink,
  useAlertingMutation,
} from '@/ui';

import { newPhoneBody } from './profileRules';

function usePhoneChange<Variables>(
  mutationFn: (variables: Variables) => Promise<unknown>,
  onSuccess?: () => void,
) {
  return useAlertingMutation({
    mutationFn,
    invalidates: [queryKeys.me.account()],
    errorAlert: { serverMessage: false },
    onSuccess,
  });
}

export function PhoneList({ me }: { me: MeProfile | undefined }) {
  const phones = unwrapList(me?.phones);

  return (
    <Section title={t('me.phones')}>
      <ListCard>
        {phones.map((phone) => (
          <PhoneRow key={phone.id} phone={phone} />
        ))}
        <AddPhoneRow phones={me ? phones : null} />
      </ListCard>
    </Section>
  );
}

function PhoneRow({ phone }: { phone: MePhone }) {
  const makePrimary = usePhoneChange(meApi.makePhonePrimary);
  const remove = usePhoneChange(meApi.removePhone);

  return (
    <ListRow
      title={phone.phone}
      sub={phone.label}
      testID={`phone-${phone.id}`}
      right={
        <Row gap="md">
          {phone.is_primary ? (
            <Badge uppercase>{t('me.primary')}</Badge>
          ) : (
            <TextLink size={12} onPress={() => makePrimary.mutate(phone.id)}>
              {t('me.makePrimary')}
            </TextLink>
          )}
          <TextLink size={12} tone="danger" onPress={() => remove.mutate(phone.id)}>
            {t('common.delete')}
          </TextLink>
        </Row>
      }
    />
  );
}

/** While the account's phones are unknown, nobody can tell whether a new one is the primary one. */
function AddPhoneRow({ phones }: { phones: MePhone[] | null }) {
  const [phone, setPhone] = useState('');
  const [label, setLabel] = useState('');
  const add = usePhoneChange(meApi.addPhone, () => {
    setPhone('');
    setLabel('');
  });

  return (
    <Row pad="md">
      <Input
        flex
        value={phone}
        onChangeText={setPhone}
        placeholder={t('common.phone')}
        aria-label={t('common.phone')}
        keyboardType="phone-pad"
      />
      <Input
        width={100}
        value={label}
        onChangeText={setLabel}
        placeholder={t('me.phoneLabel')}
        aria-label={t('me.phoneLabel')}
      />
      <IconButton
        icon="plus"
        label="Afegir el telèfon"
        size={40}
        disabled={!phones || phone.trim() === ''}
        onPress={() => phones && add.mutate(newPhoneBody(phone, label, phones))}
        testID="add-phone"
      />
    </Row>
  );
}
