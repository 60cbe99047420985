import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { PlusGlyph } from '../display/glyphs';
import { Button } from '../primitives/Button';
import { Card } from '../primitives/Card';
import { Column, Row } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { CardList, type CardListProps } from '../screen/CardList';
import { Screen } from '../screen/Screen';
import { EmptyState, LoadingState } from '../screen/states';

type CrudPageProps = {
  title: string;
  subtitle?: string | null;
  createLabel?: string;
  onBack?: () => void;
  onCreate?: () => void;
  loading?: boolean;
  refreshable?: boolean;
  emptyText?: string;
  /** Above the rows: filters, a segmented control, a notice. */
  headerContent?: ReactNode;
  sheet?: ReactNode;
  titleTestID?: string;
};

type CrudScreenProps = CrudPageProps & {
  empty?: boolean;
  /** The rows. */
  children?: ReactNode;
  /** The children bring a card of their own, such as a `ListCard`. */
  ownCard?: boolean;
};

/** The page of an administrator's catalogue: a create button, a card of records and their sheet. */
export function CrudScreen({ empty, children, ownCard = false, ...page }: CrudScreenProps) {
  const { title, onBack, loading, refreshable, sheet } = page;
  const isOpening = useIsOpening(loading);
  const rows = ownCard ? children : <Card pad={0}>{children}</Card>;

  return (
    <>
      <Screen title={title} onBack={onBack} loading={isOpening} refreshable={refreshable} gap="md">
        <Head {...page} />
        {loading || empty ? <NoRecords {...page} /> : rows}
      </Screen>
      {sheet}
    </>
  );
}

/** A `CrudScreen` for records that pile up. The list draws the lines between its rows. */
export function CrudListScreen<Item extends { id: number }>({
  items,
  renderItem,
  ...page
}: CrudPageProps & Pick<CardListProps<Item>, 'items' | 'renderItem'>) {
  const { title, onBack, loading, refreshable, sheet } = page;
  const isOpening = useIsOpening(loading);

  return (
    <>
      <Screen title={title} onBack={onBack} loading={isOpening} scroll={false}>
        <CardList
          items={items}
          renderItem={renderItem}
          ListHeaderComponent={<Head {...page} />}
          ListEmptyComponent={<NoRecords {...page} />}
          gap="md"
          refreshable={refreshable}
        />
      </Screen>
      {sheet}
    </>
  );
}

/** A page that has been shown stays while its list is loaded with other filters, or again after a failure. */
function useIsOpening(loading = false): boolean {
  const [wasShown, setWasShown] = useState(!loading);
  if (!loading && !wasShown) setWasShown(true);
  return !wasShown;
}

function Head({
  title,
  subtitle,
  loading,
  createLabel = 'Crear',
  onCreate,
  headerContent,
  titleTestID,
}: CrudPageProps) {
  return (
    <Column gap="md">
      <Row reflow gap="md" padX="xs">
        <Column flex gap="xxs">
          <Text variant="figure" testID={titleTestID}>
            {title}
          </Text>
          {subtitle ? (
            <Text variant="caption" tone="tertiary">
              {/* It may count the records, and there are none yet. */}
              {loading ? ' ' : subtitle}
            </Text>
          ) : null}
        </Column>
        {onCreate ? (
          <Button size="sm" icon={<PlusGlyph />} onPress={onCreate} style={styles.create}>
            {createLabel}
          </Button>
        ) : null}
      </Row>
      {headerContent}
    </Column>
  );
}

function NoRecords({ loading, emptyText = 'Encara no hi ha res aquí.' }: CrudPageProps) {
  if (loading) return <LoadingState compact />;
  return (
    <Column padY="sm">
      <EmptyState icon="inbox" text={emptyText} />
    </Column>
  );
}

const styles = StyleSheet.create({
  create: { alignSelf: 'center' },
});
