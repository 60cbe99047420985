/*
 * Shows the screen that creates a group in an activity, either blank or as a duplicate of another
 * group. The outer component reads both ids from the route and shows a fallback screen when there
 * is no activity id. The inner one takes the form and its edit function from one hook and hands
 * them to every section, so all the sections write to the same object. The rest of what the hook
 * returns drives the create button.
 */
import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Card, Field, Input, T, ToggleRow } from '@/ui';

import { CreationForm } from '../group-form/CreationForm';
import { EligibilitySection } from '../group-form/EligibilitySection';
import { MissingGroupScreen } from '../group-form/MissingGroupScreen';
import { CoachesSection } from './CoachesSection';
import { KindSection, SchedulingSection } from './schedulingSections';
import { useNewGroup } from './useNewGroup';

export function NewScheduleScreen() {
  const activityId = useIdParam();
  // Null leads to a blank group, so a link with an unreadable id behaves like one that asks for no
  // copy.
  const duplicateFrom = useIdParam('duplicateFrom');
  if (activityId === null) {
    return <MissingGroupScreen title={t('admin.schedulesNew.newTitle')} activityId={null} />;
  }
  // The key remounts the form when either id changes. Without it, what was entered for one group
  // would remain for the next, and the copying state, which is set on the first render only, would
  // not start again.
  return (
    <NewGroup
      key={`${activityId}-${duplicateFrom}`}
      activityId={activityId}
      duplicateFrom={duplicateFrom}
    />
  );
}

function NewGroup({
  activityId,
  duplicateFrom,
}: {
  activityId: number;
  duplicateFrom: number | null;
}) {
  // Serves both the back button and the end of a successful creation.
  const goBack = useTornarEnrere(routes.admin.activity(activityId));
  const { form, edit, isCopying, ...creation } = useNewGroup(activityId, duplicateFrom, goBack);
  // Taken from the route and not from the copying state, so the titles still speak of a duplicate
  // once the original has been read.
  const isCopy = duplicateFrom !== null;

  return (
    <CreationForm
      title={t(isCopy ? 'admin.schedulesNew.duplicateTitle' : 'admin.schedulesNew.newTitle')}
      onBack={goBack}
      loading={isCopying}
      creation={creation}
      buttonLabel={t(
        isCopy ? 'admin.schedulesNew.createDuplicate' : 'admin.schedulesNew.createPattern',
      )}
      buttonTestID="create-schedule"
    >
      <Card pad={0}>
        <Field label={t('admin.schedulesNew.nameOptional')} last>
          <Input
            placeholder={t('admin.schedulesNew.namePlaceholder')}
            autoCapitalize="sentences"
            value={form.name}
            onChangeText={(name) => edit({ name })}
          />
        </Field>
      </Card>
      <KindSection form={form} edit={edit} />
      <SchedulingSection form={form} edit={edit} />
      <EligibilitySection
        title={t('admin.schedulesNew.restrictions')}
        texts="admin.schedulesNew"
        yearPlaceholders={['2014', '2016']}
        value={form}
        onChange={edit}
        softColor={T.teal}
      />
      <CoachesSection form={form} edit={edit} />
      <Card pad={0}>
        <ToggleRow
          label={t('admin.schedulesNew.allowsRecovery')}
          sub={t('admin.schedulesNew.allowsRecoveryHint')}
          value={form.allowsRecovery}
          onChange={(allowsRecovery) => edit({ allowsRecovery })}
          last
        />
      </Card>
    </CreationForm>
  );
}
