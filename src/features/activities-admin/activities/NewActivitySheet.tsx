/*
 * Creates an activity from a name, a type, a description and a public switch. useNewActivity holds
 * the draft and the request, and the sheet only draws what it gets as creation, so the hook must
 * be called by a component above the sheet. After a save the activity list is invalidated, which
 * brings in the new row.
 */
import { useQuery } from '@tanstack/react-query';

import { adminActivitiesApi, queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { optionsOf } from '@/lib/options';
import { activityTypesQuery } from '@/queries/reference';
import {
  Button,
  ChipChoice,
  Input,
  Row,
  Sheet,
  SheetField,
  type SheetForm,
  SwitchSegur,
  Text,
  useSheetForm,
} from '@/ui';

/**
 * typeId is null until a chip is chosen, so that no type is picked by default.
 */
type Draft = { name: string; typeId: number | null; description: string; isPublic: boolean };

const EMPTY_DRAFT: Draft = { name: '', typeId: null, description: '', isPublic: true };

/** The draft outlives a closed sheet, and is cleared only once the activity exists. */
export function useNewActivity() {
  return useSheetForm({
    blank: EMPTY_DRAFT,
    keptDraft: () => EMPTY_DRAFT,
    async mutationFn({ form: { name, typeId, description, isPublic } }) {
      // The sheet's button is disabled without a type, so this is not reached from there. It also
      // narrows typeId to a number for the request below.
      if (typeId === null) throw new Error('The activity has no type.');
      // An empty description becomes undefined, which JSON leaves out, so the request then has no
      // description field at all.
      await adminActivitiesApi.create({
        name,
        activity_type_id: typeId,
        description: description || undefined,
        is_public: isPublic,
      });
    },
    subject: 'new activity',
    invalidates: [queryKeys.admin.activities()],
    errorAlert: { byStatus: PERHAPS_DONE, serverMessage: false },
  });
}

/** Creates a bare activity, with neither groups nor a price. */
export function NewActivitySheet({ creation }: { creation: SheetForm<Draft> }) {
  const { data: types } = useQuery(activityTypesQuery());
  // change takes just the fields that differ, such as { name }, and the rest of the draft stays as
  // it was.
  const { form: draft, change, isOpen, close, isSaving, save } = creation;
  const canSave = draft.name !== '' && draft.typeId !== null;

  return (
    <Sheet open={isOpen} onClose={close} title={t('admin.activitats.newActivityTitle')}>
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
