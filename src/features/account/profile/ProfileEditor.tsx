import { useQuery, type UseQueryResult } from '@tanstack/react-query';

import { meApi, queryKeys, type MeProfile, type MeProfileChanges } from '@/api-client';
import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { provincesQuery } from '@/queries/reference';
import {
  Button,
  Card,
  Input,
  Row,
  SelectField,
  SheetField,
  UntilFilled,
  useAlertingMutation,
  useFormState,
  useFreshRecord,
} from '@/ui';

import { canSaveProfile, profileChanges, profileForm, type ProfileForm } from './profileRules';

type Props = { account: UseQueryResult<MeProfile>; onDone: () => void };

export function ProfileEditor({ account, onDone }: Props) {
  const save = useAlertingMutation({
    mutationFn: meApi.update,
    subject: 'own-profile',
    invalidates: [queryKeys.me.account()],
    // The next opening waits for the reload itself, and shows it when that fails.
    busy: 'untilAnswered',
    errorAlert: { serverMessage: false },
    onSuccess: onDone,
  });
  const { record, ...filling } = useFreshRecord(account, { isBeingSaved: save.isBusy() });

  return (
    <Card gap="md">
      <UntilFilled filling={filling} />
      {record ? (
        <ProfileFields
          me={record}
          isSaving={save.isPending}
          onSave={save.mutate}
          onCancel={onDone}
        />
      ) : (
        <Button variant="outline" full onPress={onDone}>
          {t('common.cancel')}
        </Button>
      )}
    </Card>
  );
}

type FieldsProps = {
  me: MeProfile;
  isSaving: boolean;
  onSave: (changes: MeProfileChanges) => void;
  onCancel: () => void;
};

function ProfileFields({ me, isSaving, onSave, onCancel }: FieldsProps) {
  const [form, change] = useFormState(() => profileForm(me));
  const { data: provinces = [] } = useQuery(provincesQuery());

  const setField = (name: keyof ProfileForm) => (text: string) => change({ [name]: text });
  const bind = (name: keyof ProfileForm) => ({ value: form[name], onChangeText: setField(name) });

  return (
    <>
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
      <Row reflow gap="md" align="start">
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
      <Row reflow gap="md">
        <Button variant="outline" flex onPress={onCancel}>
          {t('common.cancel')}
        </Button>
        <Button
          flex
          disabled={!canSaveProfile(form)}
          loading={isSaving}
          onPress={() => onSave(profileChanges(form))}
          testID="account-save"
        >
          {t('common.save')}
        </Button>
      </Row>
    </>
  );
}
