/*
 * Lists the configuration parameters and gives each the row that suits its type and value. The
 * screen holds no drafts: a row gets its parameter together with the query, and edits and saves
 * through its own draft hook. `useFreshRecord` decides when the list is recent enough to show,
 * taking into account saves still being sent.
 */
import { useQuery } from '@tanstack/react-query';
import type { ComponentType } from 'react';

import { t } from '@/i18n';
import { configParametersQuery } from '@/queries/operations';
import { BackScreen } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Card, Text, UntilFilled, useFreshRecord, useSendingRows } from '@/ui';

import { PauseMonthsRow, SwitchRow } from './choiceRows';
import { type Editor, editorFor, parameterLabel } from './parameterRules';
import { InputRow, ScaleRow, SplitRow } from './typedRows';
import { PARAMETER_SAVES, type ParameterRowProps } from './useParameterDraft';

/**
 * Typed by `Editor`, so a new kind of editor does not compile until it has a row here.
 */
const ROWS: Record<Editor, ComponentType<ParameterRowProps>> = {
  switch: SwitchRow,
  months: PauseMonthsRow,
  split: SplitRow,
  scale: ScaleRow,
  readOnly: ReadOnlyRow,
  input: InputRow,
};

/** The platform's settings. There is no save button: each row saves its own. */
export function AdminParamsScreen() {
  const query = useQuery(configParametersQuery());
  // A row saves whenever it is touched, so none is shown from a list that is known to be old.
  const filling = useFreshRecord(query, { isBeingSaved: useSendingRows(PARAMETER_SAVES)() });
  // The key serves as React key and in the save call, so an entry without one is left out.
  const parameters = query.data?.filter(({ param_key }) => param_key) ?? [];

  return (
    <BackScreen
      title={t('adminParams.title')}
      fallback={routes.admin.home}
      loading={filling.isLoading}
      gap="md"
      testID="admin-params"
    >
      <Text variant="small">{t('adminParams.intro')}</Text>
      <UntilFilled filling={filling}>
        {parameters.map((parameter) => {
          const ParameterRow = ROWS[editorFor(parameter)];
          return <ParameterRow key={parameter.param_key} parameter={parameter} list={query} />;
        })}
      </UntilFilled>
    </BackScreen>
  );
}

/**
 * Shows JSON that has no editor: `["push","email"]` appears as that text, and null or undefined as
 * a dash.
 */
function ReadOnlyRow({ parameter }: ParameterRowProps) {
  return (
    <Card reflow row gap="md">
      <Text variant="strong" flex>
        {parameterLabel(parameter.param_key)}
      </Text>
      <Text variant="small" align="right" flex>
        {parameter.value == null ? '—' : JSON.stringify(parameter.value)}
      </Text>
    </Card>
  );
}
