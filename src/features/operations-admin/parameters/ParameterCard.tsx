import type { ReactNode } from 'react';

import { Card, Column, Text } from '@/ui';

import { parameterLabel, parameterUnit } from './parameterRules';

type Props = { paramKey: string; hideUnit?: boolean; children: ReactNode; testID?: string };

export function ParameterCard({ paramKey, hideUnit, children, testID }: Props) {
  const unit = hideUnit ? '' : parameterUnit(paramKey);

  return (
    <Card gap="md" testID={testID}>
      <Column gap="xxs">
        <Text variant="strong">{parameterLabel(paramKey)}</Text>
        {unit ? <Text variant="caption">{unit}</Text> : null}
      </Column>
      {children}
    </Card>
  );
}
