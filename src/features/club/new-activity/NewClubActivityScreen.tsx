/*
 * Lays out the form with which an administrator creates a club activity. The hook owns the form's
 * state, and every section receives the same form and edit function, so a change in one is seen by
 * all. What remains of the hook's result drives the create button.
 */
import { CreationForm } from '@/features/activities-admin';
import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, FormSection, ToggleRow } from '@/ui';

import { PriceFields } from '../prices/PriceFields';
import { IdentitySection, KindSection, SchedulingSection } from './formSections';
import { useNewClubActivity } from './useNewClubActivity';

/**
 * PriceFields asks for one id per field of the price form, hence the four keys.
 */
const PRICE_TEST_IDS = {
  memberViaSub: 'member-via-sub-switch',
  memberPrice: 'input-member-price',
  membersOnly: 'members-only-switch',
  nonMemberPrice: 'input-nonmember-price',
};

export function NewClubActivityScreen() {
  // Serves twice: as the back button's action and as what happens once the activity is created.
  const goBack = useTornarEnrere(routes.admin.clubActivities);
  const { form, edit, ...creation } = useNewClubActivity(goBack);

  return (
    <CreationForm
      title={t('clubAdminNew.title')}
      onBack={goBack}
      creation={creation}
      buttonLabel={t('clubAdminNew.create')}
      buttonTestID="create-club-activity"
    >
      <IdentitySection form={form} edit={edit} />
      <KindSection form={form} edit={edit} />
      <SchedulingSection form={form} edit={edit} />
      <FormSection title={t('clubAdminNew.pricesTitle')}>
        <PriceFields value={form} onChange={edit} testIDs={PRICE_TEST_IDS} hints />
      </FormSection>
      <Card pad={0}>
        <ToggleRow
          label={t('clubAdminNew.isPublic')}
          sub={t('clubAdminNew.isPublicHint')}
          value={form.isPublic}
          onChange={(isPublic) => edit({ isPublic })}
          last
        />
      </Card>
    </CreationForm>
  );
}
