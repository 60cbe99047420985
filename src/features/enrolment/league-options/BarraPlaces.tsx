/*
 * Draws one labelled meter of taken places, with the free count beside it and a summary below. The
 * raw numbers are first brought into range, and bar, count and colours all derive from those.
 */
import { clamp } from '@/lib/numbers';
import { Column, ProgressBar, Row, T, Text } from '@/ui';

type Props = { etiqueta: string; lliures: number; total: number; resum: string; testID?: string };

/** A bar that fills as places are taken, and turns red with the last one. */
export function BarraPlaces({ etiqueta, lliures, total, resum, testID }: Props) {
  const places = Math.max(0, total);
  const free = clamp(lliures, 0, places);
  // With 3 free of 12 this gives 75. No places at all counts as full, which also avoids dividing
  // by zero.
  const pct = places === 0 ? 100 : Math.round(((places - free) * 100) / places);
  const color = free === 0 ? T.red : T.teal;

  return (
    <Column gap="xs" testID={testID}>
      <Row reflow>
        <Text variant="small" tone="primary" numberOfLines={1} flex>
          {etiqueta}
        </Text>
        <Text variant="strong" color={color} testID={testID && `${testID}-comptador`}>
          {`${free}/${places}`}
        </Text>
      </Row>
      <ProgressBar
        pct={pct}
        color={color}
        label={etiqueta}
        fillTestID={testID && `${testID}-omplert`}
      />
      <Text variant="caption" tone={free === 0 ? 'danger' : 'secondary'}>
        {resum}
      </Text>
    </Column>
  );
}
