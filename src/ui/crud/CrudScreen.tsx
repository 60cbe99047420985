import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PlusGlyph } from '../display/glyphs';
import { Button } from '../primitives/Button';
import { Card } from '../primitives/Card';
import { Column, Row } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { Screen } from '../screen/Screen';
import { EmptyState } from '../screen/states';

type CrudScreenProps = {
  title: string;
  subtitle?: string | null;
  createLabel?: string;
  onBack?: () => void;
  onCreate?: () => void;
  loading?: boolean;
  refreshable?: boolean;
  empty?: boolean;
  emptyText?: string;
  /** Above the rows: filters, a segmented control, a notice. */
  headerContent?: ReactNode;
  /** The rows. */
  children?: ReactNode;
  /** The children bring a card of their own, such as a `ListCard`. */
  ownCard?: boolean;
  sheet?: ReactNode;
  titleTestID?: string;
  createTestID?: string;
};

/** The page of an administrator's catalogue: a create button, a card of records and their sheet. */
export function CrudScreen({
  title,
  subtitle,
  createLabel = 'Crear',
  onBack,
  onCreate,
  loading,
  refreshable,
  empty,
  emptyText = 'Encara no hi ha res aquí.',
  headerContent,
  children,
  ownCard = false,
  sheet,
  titleTestID,
  createTestID,
}: CrudScreenProps) {
  const rows = ownCard ? children : <Card pad={0}>{children}</Card>;

  return (
    <>
      <Screen title={title} onBack={onBack} loading={loading} refreshable={refreshable} gap="md">
        <Row gap="md" padX="xs">
          <Column flex gap="xxs">
            <Text variant="figure" testID={titleTestID}>
              {title}
            </Text>
            {subtitle ? (
              <Text variant="caption" tone="tertiary">
                {subtitle}
              </Text>
            ) : null}
          </Column>
          {onCreate ? (
            <Button
              size="sm"
              icon={<PlusGlyph />}
              onPress={onCreate}
              testID={createTestID}
              style={styles.create}
            >
              {createLabel}
            </Button>
          ) : null}
        </Row>
        {headerContent}
        {empty ? (
          <Column padY="sm">
            <EmptyState icon="inbox" text={emptyText} />
          </Column>
        ) : (
          rows
        )}
      </Screen>
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({
  create: { alignSelf: 'center' },
});
