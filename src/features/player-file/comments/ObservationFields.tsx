/*
 * Lays out the inputs of a comment and defines the draft that they edit. The fields keep no state:
 * each change goes up as a whole new draft, and shows only once the owner has stored it and passed
 * it back down.
 */
import type { ReactNode } from 'react';

import { OBSERVATION_CATEGORIES, type ObservationCategory } from '@/api-client';
import { t } from '@/i18n';
import { ChipChoice, Input, SheetField, ToggleRow } from '@/ui';

export type ObservationDraft = { category: ObservationCategory; body: string; is_private: boolean };

/**
 * Can be shared as a starting value because edits copy the draft and never alter it.
 */
export const BLANK_OBSERVATION: ObservationDraft = {
  category: 'general',
  body: '',
  is_private: false,
};

/**
 * Each code is also the end of its translation key: 'general' is labelled by
 * 'observationCategory.general'.
 */
const CATEGORY_OPTIONS = OBSERVATION_CATEGORIES.map((value) => ({
  value,
  label: t(`observationCategory.${value}`),
}));

type Props = {
  draft: ObservationDraft;
  /**
   * Receives the complete draft, not just the changed field, and always as a new object.
   * `ComentariSheet` depends on that to tell whether the draft has changed since it was sent.
   */
  onChange: (draft: ObservationDraft) => void;
  /** Each category's chip adds a dash and its code to `category`. */
  testIDs: { category: string; body: string; private: string };
  /** Further fields, between the text and the switch. */
  children?: ReactNode;
};

/** The fields of a coach's comment. They take their spacing from the sheet or screen around them. */
export function ObservationFields({ draft, onChange, testIDs, children }: Props) {
  return (
    <>
      <SheetField label={t('playerComments.category')}>
        <ChipChoice
          size="sm"
          options={CATEGORY_OPTIONS}
          value={draft.category}
          onChange={(category) => onChange({ ...draft, category })}
          testIDPrefix={testIDs.category}
        />
      </SheetField>
      <SheetField label={t('playerComments.body')}>
        <Input
          multiline
          minHeight={120}
          value={draft.body}
          onChangeText={(body) => onChange({ ...draft, body })}
          placeholder={t('playerComments.bodyPlaceholder')}
          testID={testIDs.body}
        />
      </SheetField>
      {children}
      <ToggleRow
        flush
        last
        label={t('playerComments.private')}
        sub={t('playerComments.privateHint')}
        value={draft.is_private}
        onChange={(is_private) => onChange({ ...draft, is_private })}
        testID={testIDs.private}
      />
    </>
  );
}
