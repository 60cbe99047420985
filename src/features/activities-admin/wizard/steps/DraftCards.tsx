/*
 * Draws a list of drafts of any type as cards and turns changes to one draft into a new whole list
 * for the caller. It keeps no state, so the caller has to pass the changed list back in.
 */
import type { ReactNode } from 'react';

import { t, type TextKey } from '@/i18n';
import { Card, IconButton, Row, rowDivider, Text } from '@/ui';

type DraftCardsProps<Draft> = {
  drafts: readonly Draft[];
  onChange: (drafts: Draft[]) => void;
  /** Takes the card's number as `n`. */
  title: TextKey;
  /** The `Field`s of one draft. */
  renderFields: (draft: Draft, edit: (changes: Partial<Draft>) => void, index: number) => ReactNode;
};

/** A numbered card for each draft. The only one left cannot be removed. */
export function DraftCards<Draft>({
  drafts,
  onChange,
  title,
  renderFields,
}: DraftCardsProps<Draft>) {
  // Drafts have no id, so the index is the key. After card 2 of 3 is removed, the third draft
  // takes over its place, which works only while the fields take their values from the draft and
  // keep none themselves.
  return drafts.map((draft, index) => {
    const name = t(title, { n: index + 1 });
    // Replaces one draft with a merged copy and leaves the others as they are. It starts from the
    // list of this render, so two calls in a row would lose the first change: put both in one
    // call.
    const edit = (changes: Partial<Draft>) =>
      onChange(drafts.map((other, at) => (at === index ? { ...other, ...changes } : other)));
    return (
      <Card key={index} pad={0}>
        <Row padX="lg" padY="md" style={rowDivider(false)}>
          <Text variant="heading" role="heading" flex>
            {name}
          </Text>
          {drafts.length > 1 ? (
            <IconButton
              icon="trash-2"
              tone="danger"
              variant="plain"
              size={32}
              label={`${t('common.delete')} ${name}`}
              onPress={() => onChange(drafts.filter((_, at) => at !== index))}
            />
          ) : null}
        </Row>
        {renderFields(draft, edit, index)}
      </Card>
    );
  });
}
