import { useQuery } from '@tanstack/react-query';

import { adminActivitiesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { optionsOf } from '@/lib/options';
import { activityTypesQuery } from '@/queries/reference';
import {
  Button,
  ChipChoice,
  Input,
  Row,
  Sheet,
  SheetField,
  SwitchSegur,
  Text,
  useAlertingMutation,
  useFormState,
} from '@/ui';

type Draft = { name: string; typeId: number | null; description: string; isPublic: boolean };

const EMPTY_DRAFT: Draft = { name: '', typeId: null, description: '', isPublic: true };

/** The draft outlives a closed sheet, and is cleared only once the activity exists. */
function useNewActivity(open: boolean, onCreated: () => void) {
  const [draft, change, setDraft] = useFormState(EMPTY_DRAFT);
  const creation = useAlertingMutation({
    mutationFn: ({ name, typeId, description, isPublic }: Draft & { typeId: number }) =>
      adminActivitiesApi.create({
        name,
        activity_type_id: typeId,
        description: description || undefined,
        is_public: isPublic,
      }),
    opening: open,
    subject: 'new activity',
    busy: 'untilAnswered',
    invalidates: [queryKeys.admin.activities()],
    errorAlert: { serverMessage: false },
    onAccepted: () => setDraft((current) => (current === draft ? EMPTY_DRAFT : current)),
    onSuccess() {
      onCreated();
      setDraft(EMPTY_DRAFT);
    },
  });

  function save() {
    if (draft.typeId !== null) creation.mutate({ ...draft, typeId: draft.typeId });
  }

  return {
    draft,
    change,
    canSave: draft.name !== '' && draft.typeId !== null,
    isSaving: creation.isBusy(),
    save,
  };
}

/** Creates a bare activity, with neither groups nor a price. */
export function NewActivitySheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { data: types } = useQuery(activityTypesQuery());
  const { draft, change, canSave, isSaving, save } = useNewActivity(open, onClose);

  return (
    <Sheet open={open} onClose={onClose} title={t('admin.activitats.newActivityTitle')}>
      <Input
        aria-label={t('common.name')}
        placeholder={t('admin.activitats.namePlaceholder')}
        value={draft.name}
        onChangeText={(name) => change({ name })}
      />
      <SheetField label={t('admin.activitats.typeLabel')}>
        <ChipChoice
          size="sm"
          options={optionsOf(types)}
          value={draft.typeId}
          onChange={(typeId) => change({ typeId })}
        />
      </SheetField>
      <Input
        multiline
        aria-label={t('admin.description')}
        placeholder={t('admin.activitats.descriptionOptionalPlaceholder')}
        value={draft.description}
        onChangeText={(description) => change({ description })}
      />
      <Row justify="between">
        <Text variant="strong">{t('admin.activitats.publiclyVisible')}</Text>
        <SwitchSegur
          testID="activitat-publica"
          label={t('admin.activitats.publiclyVisible')}
          value={draft.isPublic}
          onValueChange={(isPublic) => change({ isPublic })}
        />
      </Row>
      <Button size="lg" full disabled={!canSave} loading={isSaving} onPress={save}>
        {t('common.save')}
      </Button>
    </Sheet>
  );
}
