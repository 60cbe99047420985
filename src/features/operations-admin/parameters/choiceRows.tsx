/*
 * Rows for values that are pressed, not typed. Both hand the new value to `choose`, which sends it
 * at once, so there is no unsaved state here and a refused change falls back by itself.
 */
import { tCode } from '@/i18n';
import { Card, Chip, Row, SwitchSegur, T, Text } from '@/ui';

import { ParameterCard } from './ParameterCard';
import { monthsOf, parameterLabel, withMonthToggled } from './parameterRules';
import { type ParameterRowProps, useParameterDraft } from './useParameterDraft';

const MONTHS = Array.from({ length: 12 }, (_, index) => index + 1);

export function SwitchRow(props: ParameterRowProps) {
  const { param_key, value } = props.parameter;
  // Anything but a real `true` shows as off, null included.
  const { draft: isOn, choose } = useParameterDraft(props, value === true, (on) => on);
  const label = parameterLabel(param_key);

  return (
    <Card row gap="md">
      <Text variant="strong" flex>
        {label}
      </Text>
      <SwitchSegur
        value={isOn}
        onValueChange={choose}
        colorActiu={T.teal}
        label={label}
        testID={`param-switch-${param_key}`}
      />
    </Card>
  );
}

export function PauseMonthsRow(props: ParameterRowProps) {
  const { param_key, value } = props.parameter;
  // While a save is on its way, `months` is the list last sent. Quick presses therefore build on
  // each other: [7, 8] becomes [6, 7, 8] after June, then [6, 8] after July.
  const { draft: months, choose } = useParameterDraft(props, monthsOf(value), (list) => list);

  return (
    <ParameterCard paramKey={param_key} hideUnit>
      <Row wrap>
        {MONTHS.map((month) => (
          <Chip
            key={month}
            active={months.includes(month)}
            softColor={T.teal}
            onPress={() => choose(withMonthToggled(months, month))}
            testID={`pause-month-${month}`}
          >
            {tCode('adminParams.monthsShort', month - 1)}
          </Chip>
        ))}
      </Row>
    </ParameterCard>
  );
}
