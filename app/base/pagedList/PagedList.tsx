import { memo, useEffect, useRef, type ComponentType, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Label } from '@/ui/components/Label';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { mayLoadNext, type PagedListOf } from './model';

interface CellProps<Row> {
  Row: ComponentType<{ item: Row }>;
  item: Row;
}
/** Drawn again only when its own row has changed. */
const Cell = memo(({ Row, item }: CellProps<unknown>) => <Row item={item} />) as <Row>(
  props: CellProps<Row>,
) => ReactElement;

interface Props<Row extends { id: unknown }, Query> {
  list: PagedListOf<Row, Query>;
  Row: ComponentType<{ item: Row }>;
  /** Stands in place of the rows when there are none. */
  empty: ReactElement;
  Separator?: ComponentType;
}

/** Draws a paged list in all its states. Whoever opens the screen dispatches the list's `load`. */
export function PagedList<Item extends { id: unknown }, Query>({ list, Row, empty, Separator }: Props<Item, Query>) {
  const dispatch = useDispatch();
  const state = useAppSelector(list.read);
  const { rows, loading, failed, isComplete } = state;
  const mayExtend = mayLoadNext(state);
  const isEmpty = rows.length === 0;
  /** The end came into sight while the first page was loaded anew: the list does not tell it twice. */
  const isWaiting = useRef(false);
  useEffect(() => {
    if (!mayExtend || !(isWaiting.current || isEmpty)) return;
    isWaiting.current = false;
    dispatch(list.next());
  }, [mayExtend, isEmpty, list, dispatch]);

  const refresh = () => dispatch(list.refresh());
  const retry = () => dispatch(failed === 'next' ? list.next(true) : list.refresh());
  const retryRow = (
    <Touchable onPress={retry} style={styles.retry}>
      <Label>{`${dialogs.errorRetrieve}. Try again`}</Label>
    </Touchable>
  );
  const instead = failed ? <NullScreen type="connection" onRetry={retry} /> : isComplete && !loading ? empty : null;
  return (
    <RefreshIndicator refreshingUp={loading === 'first'} refreshingDown={loading === 'next'}>
      <FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Cell Row={Row} item={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={instead}
        ListHeaderComponent={failed === 'first' && !isEmpty ? retryRow : null}
        ListFooterComponent={failed === 'next' && !isEmpty ? retryRow : null}
        contentContainerStyle={isEmpty && styles.empty}
        refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
        onEndReachedThreshold={0.5}
        onEndReached={() => {
          if (mayExtend) dispatch(list.next());
          else if (loading === 'first') isWaiting.current = true;
        }}
      />
    </RefreshIndicator>
  );
}

const styles = StyleSheet.create({
  empty: { flexGrow: 1 },
  retry: { minHeight: 48, padding: 12, alignItems: 'center', justifyContent: 'center' },
});
