import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { useTornarEnrere } from '@/shell/useTornarEnrere';
import { BusyVeil, Button, Card, Column, FormSection, Screen, ToggleRow } from '@/ui';

import { PriceFields } from '../prices/PriceFields';
import { IdentitySection, KindSection, SchedulingSection } from './formSections';
import { useNewClubActivity } from './useNewClubActivity';

const PRICE_TEST_IDS = {
  memberViaSub: 'member-via-sub-switch',
  memberPrice: 'input-member-price',
  membersOnly: 'members-only-switch',
  nonMemberPrice: 'input-nonmember-price',
};

export function NewClubActivityScreen() {
  const goBack = useTornarEnrere(routes.admin.clubActivities);
  const { form, edit, canCreate, isCreating, create } = useNewClubActivity(goBack);

  return (
    <Column flex>
      <Screen title={t('clubAdminNew.title')} onBack={goBack}>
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
        <Button
          full
          size="lg"
          onPress={create}
          disabled={!canCreate}
          loading={isCreating}
          testID="create-club-activity"
        >
          {t('clubAdminNew.create')}
        </Button>
      </Screen>
      {isCreating ? <BusyVeil /> : null}
    </Column>
  );
}
