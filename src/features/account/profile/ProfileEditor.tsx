import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { meApi, queryKeys, type MeProfile } from '@/api-client';
import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { provincesQuery } from '@/queries/reference';
import { Button, Card, Input, Row, SelectField, SheetField, useAlertingMutation } from '@/ui';

import { canSaveProfile, profileChanges, profileForm, type ProfileForm } from './profileRules';

export function ProfileEditor({ me, onDone }: { me: MeProfile; onDone: () => void }) {
  const [form, setForm] = useState(() => profileForm(me));
  const { data: provinces = [] } = useQuery(provincesQuery());
  const save = useAlertingMutation({
    mutationFn: meApi.update,
    invalidates: [queryKeys.me.account()],
    errorAlert: { serverMessage: false },
    onSuccess: onDone,
  });

  const setField = (name: keyof ProfileForm) => (text: string) =>
    setForm((current) => ({ ...current, [name]: text }));
  const bind = (name: keyof ProfileForm) => ({ value: form[name], onChangeText: setField(name) });

  return (
    <Card gap="md">
      <SheetField label={t('profile.firstName')}>
        <Input {...bind('first_name')} autoCapitalize="words" testID="account-first-name" />
      </SheetField>
      <SheetField label={t('profile.lastName')}>
        <Input {...bind('last_name')} autoCapitalize="words" testID="account-last-name" />
      </SheetField>
      <SheetField label={t('account.document')}>
        <Input
          {...bind('dni')}
          placeholder={t('account.documentPlaceholder')}
          autoCapitalize="characters"
          autoCorrect={false}
          testID="account-dni"
        />
      </SheetField>
      <SheetField label={t('account.address')}>
        <Input
          {...bind('address_line')}
          placeholder={t('account.addressPlaceholder')}
          testID="account-address"
        />
      </SheetField>
      <Row gap="md" align="start">
        <SheetField label={t('account.postalCode')}>
          <Input
            {...bind('postal_code')}
            placeholder="43001"
            keyboardType="number-pad"
            maxLength={5}
            width={96}
            testID="account-postal-code"
          />
        </SheetField>
        <SheetField label={t('account.city')} flex>
          <Input
            {...bind('city')}
            placeholder={t('account.cityPlaceholder')}
            testID="account-city"
          />
        </SheetField>
      </Row>
      <SelectField
        label={t('account.province')}
        value={form.province_id}
        onChange={setField('province_id')}
        placeholder={t('account.provincePlaceholder')}
        options={lookupOptions(provinces, t('account.provincePlaceholder'))}
        testID="account-province"
      />
      <Row gap="md">
        <Button variant="outline" flex onPress={onDone}>
          {t('common.cancel')}
        </Button>
        <Button
          flex
          disabled={!canSaveProfile(form)}
          loading={save.isPending}
          onPress={() => save.mutate(profileChanges(form))}
          testID="account-save"
        >
          {t('common.save')}
        </Button>
      </Row>
    </Card>
  );
}
