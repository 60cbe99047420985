/*
 * Rows for parameters that are typed: a single value, a split into named parts, and a scale of
 * numbered cells. Each turns the stored value into text, lets `useParameterDraft` hold it, and
 * passes the reader that makes a value of it again when a field is left. Text stays as typed until
 * then, so half-written numbers are not touched. In a split or a scale the draft is the whole set,
 * and leaving one field saves all of them.
 */
import { t, tCode } from '@/i18n';
import { Column, Input, Row, T, Text } from '@/ui';

import { ParameterCard } from './ParameterCard';
import {
  cellsOf,
  holdsCoins,
  inputValue,
  isNumeric,
  parameterLabel,
  partsOf,
  scaleValue,
  splitTotal,
  splitValue,
} from './parameterRules';
import { type ParameterRowProps, useParameterDraft } from './useParameterDraft';

export function InputRow(props: ParameterRowProps) {
  const { param_key, value_type, value } = props.parameter;
  // Null becomes an empty text. For a number that text cannot be saved, but for a text parameter
  // it is a valid value.
  const row = useParameterDraft(props, String(value ?? ''), (text) => inputValue(value_type, text));

  return (
    <ParameterCard paramKey={param_key}>
      <Row gap="md">
        <Input
          {...row.fieldProps}
          {...(value_type === 'text' && { multiline: true, numberOfLines: 4, minHeight: 96 })}
          flex
          value={row.draft}
          onChangeText={row.type}
          keyboardType={isNumeric(value_type) ? 'numeric' : 'default'}
          aria-label={parameterLabel(param_key)}
          testID={`param-input-${param_key}`}
        />
        {row.isSaved ? (
          <Text variant="small" weight={700} color={T.teal}>
            {t('adminParams.saved')}
          </Text>
        ) : null}
      </Row>
    </ParameterCard>
  );
}

export function SplitRow(props: ParameterRowProps) {
  const { param_key, value } = props.parameter;
  // `partsOf` yields a name and a text per part, and `splitValue` refuses the lot if one of them
  // is unreadable or negative.
  const { draft: parts, type, fieldProps } = useParameterDraft(props, partsOf(value), splitValue);
  const testID = `param-split-${param_key}`;
  const total = splitTotal(parts);
  // Affects just the colour and wording of the line below the fields. With 60 and 30 it says 90 in
  // orange, and the split can still be saved.
  const addsUp = total === 100;

  return (
    <ParameterCard paramKey={param_key} testID={testID}>
      {parts.map(({ name, text }) => (
        <Row reflow key={name} gap="md">
          <Text flex>{tCode('adminParams.parts', name)}</Text>
          <Input
            {...fieldProps}
            width={110}
            align="center"
            keyboardType="numeric"
            value={text}
            onChangeText={(typed) =>
              type(parts.map((part) => (part.name === name ? { name, text: typed } : part)))
            }
            aria-label={tCode('adminParams.parts', name)}
            testID={`${testID}-${name}`}
          />
        </Row>
      ))}
      <Text
        variant="small"
        weight={600}
        color={addsUp ? T.teal : T.orange}
        testID={`${testID}-total`}
      >
        {addsUp ? t('adminParams.totalOk') : t('adminParams.totalOff', { total })}
      </Text>
    </ParameterCard>
  );
}

/**
 * The number of cells is fixed by the stored list: typing replaces the text at one index and
 * neither adds nor removes a place.
 */
export function ScaleRow(props: ParameterRowProps) {
  const { param_key, value } = props.parameter;
  const {
    draft: cells,
    type,
    fieldProps,
  } = useParameterDraft(props, cellsOf(value), (typed) => scaleValue(param_key, typed));
  const testID = `param-scale-${param_key}`;
  const captionKey = holdsCoins(param_key) ? 'adminParams.position' : 'adminParams.option';

  return (
    <ParameterCard paramKey={param_key} testID={testID}>
      <Row wrap gap="md">
        {cells.map((text, index) => {
          // Captions count from 1, while the test ids count from 0: the cell ending in `-1` is
          // captioned with 2.
          const caption = t(captionKey, { n: index + 1 });
          return (
            <Column key={caption} gap="xs" align="center">
              <Text variant="caption">{caption}</Text>
              <Input
                {...fieldProps}
                width={76}
                align="center"
                keyboardType="numeric"
                value={text}
                onChangeText={(typed) => type(cells.map((old, at) => (at === index ? typed : old)))}
                aria-label={caption}
                testID={`${testID}-${index}`}
              />
            </Column>
          );
        })}
      </Row>
    </ParameterCard>
  );
}
