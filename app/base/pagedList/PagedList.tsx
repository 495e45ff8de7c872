import type { ComponentType, ReactElement } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import { mayLoadNext, type PagedListOf } from './model';
import { PagedRows } from './PagedRows';

interface Props<Row extends { id: unknown }, Query> {
  list: PagedListOf<Row, Query>;
  Row: ComponentType<{ item: Row }>;
  /** Stands in place of the rows when there are none. */
  empty: ReactElement;
  Separator?: ComponentType;
}

/** Draws a paged list in all its states. Whoever opens the screen dispatches the list's `load`. */
export function PagedList<Item extends { id: unknown }, Query>({ list, ...look }: Props<Item, Query>) {
  const dispatch = useDispatch();
  const state = useAppSelector(list.show);
  const { rows, loading, failed, isComplete } = state;
  return (
    <PagedRows
      {...look}
      {...{ rows, loading, failed, isComplete }}
      mayExtend={mayLoadNext(state)}
      onRefresh={() => dispatch(list.refresh())}
      onExtend={() => dispatch(list.next())}
      onRetry={() => dispatch(failed === 'next' ? list.next(true) : list.refresh())}
    />
  );
}
