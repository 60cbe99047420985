import { Children, createContext, Fragment, isValidElement, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '../primitives/Card';
import { Divider } from '../primitives/layout';
import { Text } from '../primitives/Text';
import { radius, space } from '../theme/metrics';
import { T } from '../theme/palette';

const InsideListCard = createContext(false);

/** A row pads its own sides inside a `ListCard`; anywhere else its container already has. */
export function useListCardInset() {
  return use(InsideListCard) ? styles.inset : undefined;
}

type ListCardProps = {
  /** `ListRow`s, `ValueRow`s, `ChoiceRow`s or any other row that draws no line of its own. */
  children?: ReactNode;
  /** Shown when there is no row. Without it an empty card is not drawn. */
  emptyText?: string;
  testID?: string;
};

/** A card of rows with a line between each two. A row left out by a condition leaves no line. */
export function ListCard({ children, emptyText, testID }: ListCardProps) {
  const rows = Children.toArray(children).filter(isValidElement);
  if (rows.length === 0 && !emptyText) return null;

  return (
    <Card pad={0} testID={testID}>
      <InsideListCard value>
        {rows.map((row, index) => (
          <Fragment key={row.key}>
            {index > 0 ? <Divider /> : null}
            {row}
          </Fragment>
        ))}
      </InsideListCard>
      {rows.length === 0 ? (
        <Text variant="small" align="center" style={styles.empty}>
          {emptyText}
        </Text>
      ) : null}
    </Card>
  );
}

type SliceProps = { first: boolean; last: boolean; children: ReactNode };

/** One row with its share of a `ListCard`'s frame, for a list that draws its rows one by one. */
export function ListCardSlice({ first, last, children }: SliceProps) {
  return (
    <View style={[styles.slice, first && styles.firstSlice, last && styles.lastSlice]}>
      <InsideListCard value>{children}</InsideListCard>
    </View>
  );
}

const styles = StyleSheet.create({
  slice: {
    overflow: 'hidden',
    backgroundColor: T.surface,
    borderColor: T.borderSubtle,
    borderWidth: 1,
    borderTopWidth: 0,
  },
  firstSlice: {
    borderTopWidth: 1,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  lastSlice: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  inset: { paddingHorizontal: space.lg, paddingVertical: 13 },
  empty: { paddingHorizontal: space.lg, paddingVertical: space.xxl },
});
