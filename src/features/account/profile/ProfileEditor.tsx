/*
 * Edits the user's own profile. ProfileEditor first obtains a record through useFreshRecord and
 * mounts ProfileFields only when there is one, so the form can take its starting values from it.
 * Saving converts the form into a request body, reloads the account and the roles, and closes the
 * editor if nothing was typed in the meantime. A save still under way is known to the next opening
 * through the shared subject OWN_PROFILE.
 */
import { useQuery, type UseQueryResult } from '@tanstack/react-query';

import { meApi, queryKeys, type MeProfile } from '@/api-client';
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
  useSendingRows,
} from '@/ui';

import { canSaveProfile, profileChanges, profileForm, type ProfileForm } from './profileRules';

/**
 * The mutation and useSendingRows must use the same value, or an editor opened during a save would
 * not learn of it.
 */
const OWN_PROFILE = 'own-profile';

type Props = { account: UseQueryResult<MeProfile>; onDone: () => void };

export function ProfileEditor({ account, onDone }: Props) {
  // There is a single own profile, so the returned function is called at once and without a row.
  const isBeingSaved = useSendingRows(OWN_PROFILE)();
  // Everything but the record goes to UntilFilled, which reports on the loading. Until a record
  // comes, a cancel button takes the place of the fields, so the user is not stuck in the editor.
  const { record, ...filling } = useFreshRecord(account, { isBeingSaved });

  return (
    <Card gap="md">
      <UntilFilled filling={filling} />
      {record ? (
        <ProfileFields me={record} onDone={onDone} />
      ) : (
        <Button variant="outline" full onPress={onDone}>
          {t('common.cancel')}
        </Button>
      )}
    </Card>
  );
}

function ProfileFields({ me, onDone }: { me: MeProfile; onDone: () => void }) {
  // The fields hold raw text, not the record's own types, and are converted only on saving.
  const [form, change] = useFormState(() => profileForm(me));
  // The form object itself is passed to mutate, so the check on success compares identities: an
  // edit made while the request runs puts another object in the state, and the editor stays open.
  const save = useAlertingMutation({
    // Blanks are cut here, not while typing: ' Marta Isabel ' goes out as 'Marta Isabel', a
    // document of one blank as null, and the chosen province as the number 4.
    mutationFn: (sent: ProfileForm) => meApi.update(profileChanges(sent)),
    subject: OWN_PROFILE,
    invalidates: [queryKeys.me.account(), queryKeys.me.roles()],
    // The next opening waits for the reload itself, and shows it when that fails.
    busy: 'untilAnswered',
    errorAlert: { serverMessage: false },
    // What was typed meanwhile is still to be saved.
    onSuccess: (_, sent) => sent === form && onDone(),
  });
  // The form does not wait for the provinces. Until they arrive the list is empty, and the other
  // fields can already be filled in.
  const { data: provinces = [] } = useQuery(provincesQuery());

  // Returns a handler for one field, and that handler passes on just this key. The province uses
  // it directly, because its select takes onChange instead of onChangeText.
  const setField = (name: keyof ProfileForm) => (text: string) => change({ [name]: text });
  // Supplies both the value and the handler, so that an input cannot show one field and change
  // another.
  const bind = (name: keyof ProfileForm) => ({ value: form[name], onChangeText: setField(name) });

  // Save stays disabled while canSaveProfile refuses the form, for example with a first name of
  // blanks only. Cancel calls onDone without sending anything, which drops the draft.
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
        <Button variant="outline" flex onPress={onDone}>
          {t('common.cancel')}
        </Button>
        <Button
          flex
          disabled={!canSaveProfile(form)}
          loading={save.isPending}
          onPress={() => save.mutate(form)}
          testID="account-save"
        >
          {t('common.save')}
        </Button>
      </Row>
    </>
  );
}
