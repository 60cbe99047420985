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
function useNewActivity(onCreated: () => void) {
  const [draft, change, setDraft] = useFormState(EMPTY_DRAFT);
  const creation = useAlertingMutation({
    mutationFn: adminActivitiesApi.create,
    invalidates: [queryKeys.admin.activities()],
    errorAlert: { serverMessage: false },
    onSuccess() {
      onCreated();
      setDraft(EMPTY_DRAFT);
    },
  });

  function save() {
    if (draft.typeId === null) return;
    creation.mutate({
      name: draft.name,
      activity_type_id: draft.typeId,
      description: draft.description || undefined,
      is_public: draft.isPublic,
    });
  }

  return {
    draft,
    change,
    canSave: draft.name !== '' && draft.typeId !== null,
    isSaving: creation.isPending,
    save,
  };
}

/** Creates a bare activity, with neither groups nor a price. */
export function NewActivitySheet({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { data: types } = useQuery(activityTypesQuery());
  const { draft, change, canSave, isSaving, save } = useNewActivity(onClose);

  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={t('admin.activitats.newActivityTitle')}
      footer={
        <Button size="lg" full disabled={!canSave} loading={isSaving} onPress={save}>
          {t('common.save')}
        </Button>
      }
    >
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
    </Sheet>
  );
}
