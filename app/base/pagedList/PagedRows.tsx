import { memo, useEffect, useRef, useState, type ComponentType, type ReactElement } from 'react';
import { Keyboard, StyleSheet, type ViewToken } from 'react-native';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import type { PageName } from './loadPages';
import { RetryRow } from './RetryRow';
import { useNextPage } from './useNextPage';

interface CellProps<Row> {
  Row: ComponentType<{ item: Row }>;
  item: Row;
}
/** Drawn again only when its own row has changed. */
const Cell = memo(({ Row, item }: CellProps<unknown>) => <Row item={item} />) as <Row>(
  props: CellProps<Row>,
) => ReactElement;

interface Props<Row> {
  rows: readonly Row[];
  /** What tells them apart; their `id` when absent. */
  keyOf?: (row: Row) => number | string;
  /** The search or filter that gave these rows: those of another one begin at their top. */
  foundBy?: unknown;
  Row: ComponentType<{ item: Row }>;
  /** Stands above the rows, whatever their state. */
  header?: ReactElement;
  /** Stands in place of the rows when it is certain that there are none. */
  empty: ReactElement;
  Separator?: ComponentType | undefined;
  isComplete: boolean;
  /** Which page is on its way, and which one did not come. */
  loading: PageName | null;
  failed: PageName | null;
  /** False: the next page waits for something else, too. */
  mayExtend?: boolean;
  /** Left free below the last row, for a button that floats there. */
  bottomSpace?: number;
  onRefresh: () => void;
  onExtend: () => void;
  /** These have come into sight. The function counts that the list is first drawn with. */
  onSeen?: (rows: Row[]) => void;
}

/** A row counts as seen after half a second, so that quick scrolling loads nothing. */
const SEEN = { minimumViewTime: 500, viewAreaCoveragePercentThreshold: 50 };

const idOf = (row: { id?: number | string }) => row.id ?? '';

/** The rows of a list that grows at its end, in all its states, wherever they are kept. */
export function PagedRows<Item extends object>(props: Props<Item>) {
  const { bottomSpace = 0, keyOf = idOf } = props;
  const { rows, foundBy, header, Row, empty, Separator, isComplete, loading, failed, onRefresh, onExtend } = props;
  const onRetry = failed === 'next' ? onExtend : onRefresh;
  const goesOn = props.mayExtend !== false && !isComplete;
  const mayExtend = goesOn && !loading && !failed;
  const isEmpty = rows.length === 0;
  const onEndReached = useNextPage({ count: rows.length, foundBy, mayExtend, onExtend });

  // A list takes no other function later.
  const [tellSeen] = useState(
    () =>
      props.onSeen &&
      (({ viewableItems }: { viewableItems: ViewToken<Item>[] }) => {
        if (viewableItems.length > 0) props.onSeen?.(viewableItems.map(({ item }) => item));
      }),
  );

  const list = useRef<FlatList<Item>>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [foundBy]);

  const retryRow = <RetryRow onPress={onRetry} />;
  const instead = failed ? <NullScreen type="connection" onRetry={onRetry} /> : isComplete && !loading ? empty : null;
  return (
    <RefreshIndicator refreshingUp={loading === 'first'} refreshingDown={loading === 'next'}>
      <FlatList
        ref={list}
        data={rows}
        // A few rows fit into a frame; ten would stop the scrolling for a moment.
        maxToRenderPerBatch={4}
        updateCellsBatchingPeriod={16}
        keyboardShouldPersistTaps="handled"
        // Not `keyboardDismissMode`: in browsers that ends the typing when found rows begin at their top, too.
        onScrollBeginDrag={() => Keyboard.dismiss()}
        keyExtractor={(item) => String(keyOf(item))}
        renderItem={({ item }) => <Cell Row={Row} item={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={instead}
        ListHeaderComponent={
          <>
            {header}
            {failed === 'first' && !isEmpty && retryRow}
          </>
        }
        // A refresh may fail while the user is far down: without it no next page comes.
        ListFooterComponent={!isEmpty && (failed === 'next' || (failed && goesOn)) ? retryRow : null}
        contentContainerStyle={isEmpty ? styles.empty : { paddingBottom: bottomSpace }}
        refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={onRefresh} />}
        {...(tellSeen && { viewabilityConfig: SEEN, onViewableItemsChanged: tellSeen })}
        onEndReachedThreshold={0.5}
        onEndReached={onEndReached}
      />
    </RefreshIndicator>
  );
}

const styles = StyleSheet.create({ empty: { flexGrow: 1 } });
