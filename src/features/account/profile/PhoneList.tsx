/*
 * Lists the account's phones and lets the user add one, remove one or choose the primary one. None
 * of these changes touches the list directly: each invalidates the account query, and the new list
 * arrives through `me`. Phones on their way out are withheld from the form for a new one, because
 * whether that one becomes primary is worked out from the phones it is given.
 */
import { meApi, queryKeys, unwrapList, type MePhone, type MeProfile } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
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
  useFormState,
} from '@/ui';

import { newPhoneBody } from './profileRules';

/**
 * Shared by the three mutations. The account is the query to reload because the phones are part of
 * it, and the alert keeps to the app's own wording instead of the server's.
 */
const PHONE_CHANGE = {
  invalidates: [queryKeys.me.account()],
  errorAlert: { serverMessage: false },
};

const NO_NEW_PHONE = { phone: '', label: '' };

export function PhoneList({ me }: { me: MeProfile | undefined }) {
  // An unknown account also yields an empty list here, which is enough for the rows. The form for
  // a new phone needs the difference and gets null in that case.
  const phones = unwrapList(me?.phones);
  const remove = useAlertingMutation({
    ...PHONE_CHANGE,
    mutationFn: meApi.removePhone,
    subject: 'phone',
    // The mutation is called with the phone's id, which is already what tells the rows apart. That
    // makes isBusy answer for one phone and leaves the others usable.
    rowOf: (id) => id,
    rowIds: phones.map(({ id }) => id),
  });
  const makePrimary = useAlertingMutation({
    ...PHONE_CHANGE,
    mutationFn: meApi.makePhonePrimary,
    subject: 'primary phone',
    busy: 'never',
  });

  return (
    <Section title={t('me.phones')}>
      <ListCard>
        {phones.map((phone) => (
          <PhoneRow
            key={phone.id}
            phone={phone}
            isLeaving={remove.isBusy(phone.id)}
            onMakePrimary={() => makePrimary.mutate(phone.id)}
            onRemove={() => remove.mutate(phone.id)}
          />
        ))}
        <AddPhoneRow phones={me ? phones.filter(({ id }) => !remove.isBusy(id)) : null} />
      </ListCard>
    </Section>
  );
}

type PhoneRowProps = {
  phone: MePhone;
  /**
   * True while this phone is being removed. It disables both links, so a phone that is about to go
   * can be neither made primary nor removed twice.
   */
  isLeaving: boolean;
  onMakePrimary: () => void;
  onRemove: () => void;
};

/**
 * The primary phone shows a badge where the others offer to become primary. The delete link is
 * there in both cases.
 */
function PhoneRow({ phone, isLeaving, onMakePrimary, onRemove }: PhoneRowProps) {
  return (
    <ListRow
      title={phone.phone}
      sub={phone.label}
      testID={`phone-${phone.id}`}
      right={
        <Row reflow gap="md">
          {phone.is_primary ? (
            <Badge uppercase>{t('me.primary')}</Badge>
          ) : (
            <TextLink size={12} disabled={isLeaving} onPress={onMakePrimary}>
              {t('me.makePrimary')}
            </TextLink>
          )}
          <TextLink size={12} tone="danger" disabled={isLeaving} onPress={onRemove}>
            {t('common.delete')}
          </TextLink>
        </Row>
      }
    />
  );
}

/** While the account's phones are unknown, nobody can tell whether a new one is the primary one. */
function AddPhoneRow({ phones }: { phones: MePhone[] | null }) {
  const [draft, change, setDraft] = useFormState(NO_NEW_PHONE);
  const { phone, label } = draft;
  // The errorAlert given here replaces the shared one as a whole, since a spread does not merge
  // nested objects; that is why serverMessage is repeated. An unknown list and an empty one both
  // count as having no phone yet, and take the longer busy time.
  const add = useAlertingMutation({
    ...PHONE_CHANGE,
    mutationFn: meApi.addPhone,
    errorAlert: { serverMessage: false, byStatus: PERHAPS_DONE },
    // Until the first phone shows, a second would be sent as the primary one too.
    busy: phones?.length ? 'untilAnswered' : 'untilReloaded',
    onAccepted: () => setDraft((current) => (current === draft ? NO_NEW_PHONE : current)),
  });

  // Adding needs a known list, a number that is not blank and no earlier request pending. Trimming
  // serves that check only: the number is sent as typed, so ' 977 333 444' keeps its leading
  // space.
  return (
    <Row reflow pad="md">
      <Input
        flex
        value={phone}
        onChangeText={(text) => change({ phone: text })}
        placeholder={t('common.phone')}
        aria-label={t('common.phone')}
        keyboardType="phone-pad"
      />
      <Input
        width={100}
        value={label}
        onChangeText={(text) => change({ label: text })}
        placeholder={t('me.phoneLabel')}
        aria-label={t('me.phoneLabel')}
      />
      <IconButton
        icon="plus"
        label="Afegir el telèfon"
        size={40}
        disabled={!phones || phone.trim() === '' || add.isPending}
        onPress={() => phones && add.mutate(newPhoneBody(phone, label, phones))}
        testID="add-phone"
      />
    </Row>
  );
}
