/*
 * Joins a search box, a count line and an endless list into one screen. The hook owns the search
 * text, the requests and the loaded pages, and this component turns its state into a header, a
 * body for when there are no rows, and a footer. Typing goes to the hook, which answers with new
 * rows; reaching the end of the list asks it for the next page.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Column, Row } from '../primitives/layout';
import { SafeSpinner } from '../primitives/SafeSpinner';
import { Text } from '../primitives/Text';
import { Screen } from '../screen/Screen';
import { ScreenList } from '../screen/ScreenList';
import { T } from '../theme/palette';
import { SearchField } from './SearchField';
import { type PagedSearch, useSearchablePaginatedQuery } from './useSearchablePaginatedQuery';

/**
 * `Row` is the type of one record here. The layout component of the same name is a value, so the
 * JSX below still finds it. Without `debounceMs`, the hook's own 300 ms apply.
 */
type SearchablePaginatedListProps<Row> = Omit<PagedSearch<Row>, 'debounceMs'> & {
  title: string;
  onBack?: () => void;
  testIDPrefix: string;
  renderItem: (row: Row) => ReactElement;
  /**
   * Must be unique to a record: of two rows with the same key one is left, in the place of the
   * first and with the content of the later.
   */
  keyExtractor: (row: Row) => string | number;
  searchPlaceholder: string;
  /**
   * Gets the total that the server gave with the first page, not the number of rows loaded, and 0
   * while there is no page.
   */
  countLabel: (total: number) => string;
  emptyText: string;
  /** Between the search box and the count line. */
  headerExtra?: ReactNode;
};

/** A whole screen that searches on the server and loads more rows as the user scrolls. */
export function SearchablePaginatedList<Row>({
  title,
  onBack,
  testIDPrefix,
  renderItem,
  keyExtractor,
  searchPlaceholder,
  countLabel,
  emptyText,
  headerExtra,
  ...pagedSearch
}: SearchablePaginatedListProps<Row>) {
  const list = useSearchablePaginatedQuery(pagedSearch);
  // A record added meanwhile pushes the last row of one page onto the next, which repeats it.
  const rows = [...new Map(list.items.map((row) => [keyExtractor(row), row])).values()];

  const header = (
    <Column gap="md">
      <SearchField
        value={list.search}
        onChangeText={list.onSearchChange}
        placeholder={searchPlaceholder}
        testID={`${testIDPrefix}-search`}
      />
      {headerExtra}
      <Row padX="xs">
        <Text variant="label" testID={`${testIDPrefix}-count`}>
          {countLabel(list.totalCount)}
        </Text>
        {list.isSearching ? (
          <SafeSpinner size="$1" color={T.teal} testID={`${testIDPrefix}-searching`} />
        ) : null}
      </Row>
    </Column>
  );

  // The empty text waits until loading is over, so that a list still on its way does not claim to
  // have nothing.
  const withoutRows = (
    <Column align="center" style={styles.withoutRows}>
      {list.isLoading ? (
        <SafeSpinner size="$6" color={T.teal} testID={`${testIDPrefix}-loading`} />
      ) : (
        <Text tone="tertiary" align="center" testID={`${testIDPrefix}-empty`}>
          {emptyText}
        </Text>
      )}
    </Column>
  );

  const footer = list.isFetchingNextPage ? (
    <Column align="center" padY="lg">
      <SafeSpinner size="$2" color={T.teal} testID={`${testIDPrefix}-loading-more`} />
    </Column>
  ) : undefined;

  // The list does the scrolling, so the screen must not. The end may be reported repeatedly: the
  // hook joins a load under way and stops when there is no next page.
  return (
    <Screen title={title} onBack={onBack} scroll={false}>
      <ScreenList
        refreshable
        testID={`${testIDPrefix}-list`}
        data={rows}
        keyExtractor={(row) => String(keyExtractor(row))}
        renderItem={({ item }) => renderItem(item)}
        onEndReached={list.fetchNextPage}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={header}
        ListEmptyComponent={withoutRows}
        ListFooterComponent={footer}
        contentContainerStyle={styles.content}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10 },
  withoutRows: { paddingTop: 40 },
});
