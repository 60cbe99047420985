/*
 * Lists each built-in player field with a visibility switch and a label input, above one save
 * button for all of them. What is shown comes from shownValue and each change goes to edit, so the
 * hook owns the state and nothing is sent until save is pressed.
 */
import { t } from '@/i18n';
import { Button, Column, Input, ListCard, Row, SwitchSegur, Text, UntilFilled } from '@/ui';

import { nomDeFabrica } from './fieldRules';
import type { SystemLabels } from './useSystemLabels';

export function SystemLabelsForm({ labels }: { labels: SystemLabels }) {
  const visible = t('admin.campsJugador.etiquetes.visible');

  return (
    <UntilFilled filling={labels.filling}>
      <ListCard>
        {labels.items.map((row) => {
          // The factory name serves as heading, accessible name and placeholder, so a row whose
          // label is empty still says which field it is.
          const name = nomDeFabrica(row.field_key);
          // Each control passes only its own half of the value, and edit fills in the other half.
          const value = labels.shownValue(row);
          return (
            <Column key={row.field_key} pad="lg">
              <Row reflow>
                <Text variant="strong" flex>
                  {name}
                </Text>
                <Text variant="caption">{visible}</Text>
                <SwitchSegur
                  label={`${name}: ${visible}`}
                  value={value.is_visible}
                  onValueChange={(is_visible) => labels.edit(row, { is_visible })}
                  testID={`etiqueta-visible-${row.field_key}`}
                />
              </Row>
              <Input
                aria-label={name}
                placeholder={name}
                value={value.label}
                onChangeText={(label) => labels.edit(row, { label })}
                testID={`etiqueta-label-${row.field_key}`}
              />
            </Column>
          );
        })}
      </ListCard>
      <Button
        full
        size="lg"
        disabled={!labels.canSave}
        loading={labels.isSaving}
        onPress={labels.save}
        testID="etiquetes-desar"
      >
        {t('common.save')}
      </Button>
    </UntilFilled>
  );
}
