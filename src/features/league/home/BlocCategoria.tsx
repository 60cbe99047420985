/*
 * Draws a card with a category's name and, for a female one, a badge. All its words arrive already
 * translated.
 */
import { Badge, Card, Eyebrow, Row, Text } from '@/ui';

type Props = {
  nom: string;
  femenina: boolean;
  titol: string;
  peu: string;
  etiquetaFemeni: string;
  testID?: string;
};

/**
 * Without a `testID` the inner ones stay undefined too, instead of turning into 'undefined-nom'.
 */
export function BlocCategoria({ nom, femenina, titol, peu, etiquetaFemeni, testID }: Props) {
  return (
    <Card gap="sm" testID={testID}>
      <Eyebrow tone="accent">{titol}</Eyebrow>
      <Row wrap>
        <Text variant="figure" testID={testID && `${testID}-nom`}>
          {nom}
        </Text>
        {femenina && (
          <Badge pill tone="gold" icon="award" testID={testID && `${testID}-femeni`}>
            {etiquetaFemeni}
          </Badge>
        )}
      </Row>
      <Text variant="small">{peu}</Text>
    </Card>
  );
}
