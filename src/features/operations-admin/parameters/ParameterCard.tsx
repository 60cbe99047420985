/*
 * Frames a parameter's editor under its translated label, followed by the unit in a smaller type
 * unless there is none or the caller hides it.
 */
import type { ReactNode } from 'react';

import { Card, Text } from '@/ui';

import { parameterLabel, parameterUnit } from './parameterRules';

type Props = { paramKey: string; hideUnit?: boolean; children: ReactNode; testID?: string };

export function ParameterCard({ paramKey, hideUnit, children, testID }: Props) {
  const unit = hideUnit ? '' : parameterUnit(paramKey);

  return (
    <Card gap="md" testID={testID}>
      <Text variant="strong">
        {parameterLabel(paramKey)}
        {unit ? <Text variant="caption">{` ${unit}`}</Text> : null}
      </Text>
      {children}
    </Card>
  );
}
