import { useQuery } from '@tanstack/react-query';
import type { ComponentType } from 'react';

import { t } from '@/i18n';
import { isFirstLoad } from '@/queries/loadState';
import { configParametersQuery } from '@/queries/operations';
import { BackScreen } from '@/shell/BackScreen';
import { routes } from '@/shell/routes';
import { Card, Text } from '@/ui';

import { PauseMonthsRow, SwitchRow } from './choiceRows';
import { type Editor, editorFor, parameterLabel } from './parameterRules';
import { InputRow, ScaleRow, SplitRow } from './typedRows';
import type { ParameterRowProps } from './useParameterDraft';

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
  const parameters = query.data?.filter(({ param_key }) => param_key) ?? [];

  return (
    <BackScreen
      title={t('adminParams.title')}
      fallback={routes.admin.home}
      loading={isFirstLoad(query)}
      gap="md"
      testID="admin-params"
    >
      <Text variant="small">{t('adminParams.intro')}</Text>
      {parameters.map((parameter) => {
        const ParameterRow = ROWS[editorFor(parameter)];
        return (
          <ParameterRow
            key={parameter.param_key}
            parameter={parameter}
            fetchedAt={query.dataUpdatedAt}
          />
        );
      })}
    </BackScreen>
  );
}

function ReadOnlyRow({ parameter }: ParameterRowProps) {
  return (
    <Card row gap="md">
      <Text variant="strong" flex>
        {parameterLabel(parameter.param_key)}
      </Text>
      <Text variant="small" align="right" flex>
        {parameter.value == null ? '—' : JSON.stringify(parameter.value)}
      </Text>
    </Card>
  );
}
