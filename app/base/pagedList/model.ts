import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import * as User from '@/base/account/selectors';
import { appendPage } from '@/base/effects/appendPage';
import type { RootState } from '@/root/types';

type Part = 'first' | 'next';

export interface PagedState<Row, Query = undefined> {
  rows: Row[];
  /** What is asked for: a phrase, a filter. Undefined asks for all. */
  query: Query | undefined;
  /** Whose list it is. */
  userID: number | null;
  /** So many rows of the service's list have been received. */
  start: number;
  /** A first page has arrived. */
  isLoaded: boolean;
  /** Nothing comes after these rows. */
  isComplete: boolean;
  /** Which page is on its way, and which one did not come. */
  loading: Part | null;
  failed: Part | null;
}

/** What the service gave. Without `total` and `isLast`, the list ends with a page that brings nothing new. */
export interface Page<Row> {
  rows: Row[];
  total?: number | undefined;
  isLast?: boolean | undefined;
}

const initialState: PagedState<never, never> = {
  rows: [],
  query: undefined,
  userID: null,
  start: 0,
  isLoaded: false,
  isComplete: false,
  loading: null,
  failed: null,
};

/** Time to type on, in milliseconds. */
const SEARCH_PAUSE = 300;

/** A failed page is only asked for again by who touches "try again". */
export const mayLoadNext = (state: PagedState<unknown, unknown>, isRetry = false): boolean =>
  state.isLoaded && !state.isComplete && state.loading === null && (state.failed === null || isRetry);

/** Rows that a page holds unless a list says otherwise. */
const PAGE_LENGTH = 20;

/** What is worth storing of a list that loads anew when it is opened. */
export function firstPage<Row, Query>(state: PagedState<Row, Query>, length = PAGE_LENGTH): PagedState<Row, Query> {
  const rows = state.rows.slice(0, length);
  return {
    ...initialState,
    query: state.query,
    userID: state.userID,
    rows,
    start: rows.length,
    isLoaded: state.isLoaded,
  };
}

/**
 * A list that is loaded page by page: its actions and its reducer, which is a slice or, through `combineReducers`, a part
 * of one. `loadPages` makes its effect, `PagedList` draws it.
 */
export function createPagedList<Row extends { id: unknown }, Query = undefined>(
  name: string,
  read: (state: RootState) => PagedState<Row, Query>,
  pageLength = PAGE_LENGTH,
) {
  type State = PagedState<Row, Query>;
  const load = createAction(`${name}_LOAD`, (query?: Query, pause = 0) => ({ payload: { query, pause } }));
  const refresh = createAction(`${name}_REFRESH`);
  const next = createAction(`${name}_NEXT`, (isRetry = false) => ({ payload: { isRetry } }));
  const add = createAction<Row>(`${name}_ADD`);
  const change = createAction<Pick<Row, 'id'> & Partial<Row>>(`${name}_CHANGE`);
  const remove = createAction<Row['id']>(`${name}_REMOVE`);
  const begun = createAction<{ part: Part; userID: number }>(`${name}_BEGUN`);
  const arrived = createAction<{ part: Part; start: number; page: Page<Row> }>(`${name}_ARRIVED`);
  const failed = createAction<Part>(`${name}_FAILED`);
  const stopped = createAction(`${name}_STOPPED`);

  function withPage(state: State, part: Part, from: number, { rows, total, isLast }: Page<Row>): State {
    const old = part === 'first' ? [] : state.rows;
    const shown = appendPage<Row>(old, rows);
    // Entries that could not be read are missing here, yet the service has counted them.
    const start = from + Math.max(rows.length, pageLength);
    const isOver = isLast ?? (total === undefined ? shown.length === old.length : start >= total);
    const isComplete = rows.length === 0 || isOver;
    return { ...state, rows: shown, start, isLoaded: true, isComplete, loading: null, failed: null };
  }

  function reducer(state: State = initialState, action: UnknownAction): State {
    if (load.match(action)) {
      const { query } = action.payload;
      const kept = query === state.query ? state : { ...initialState, query, userID: state.userID };
      return { ...kept, loading: 'first', failed: null };
    }
    if (refresh.match(action)) return { ...state, loading: 'first', failed: null };
    if (begun.match(action)) {
      const { part, userID } = action.payload;
      const kept = userID === state.userID ? state : { ...initialState, query: state.query, userID };
      return { ...kept, loading: part, failed: null };
    }
    if (arrived.match(action)) return withPage(state, action.payload.part, action.payload.start, action.payload.page);
    if (failed.match(action)) return { ...state, loading: null, failed: action.payload };
    if (stopped.match(action)) return { ...state, loading: null };
    if (add.match(action)) {
      const others = state.rows.filter(({ id }) => id !== action.payload.id);
      return { ...state, rows: [action.payload, ...others], start: state.start + 1 };
    }
    if (change.match(action)) {
      const { payload } = action;
      return { ...state, rows: state.rows.map((row) => (row.id === payload.id ? { ...row, ...payload } : row)) };
    }
    if (remove.match(action)) {
      const rows = state.rows.filter(({ id }) => id !== action.payload);
      return { ...state, rows, start: state.start - (state.rows.length - rows.length) };
    }
    return state;
  }

  return {
    read,
    /** The list as the open account may see it: nothing of the one that was open before. */
    show: (state: RootState): State => {
      const own = read(state);
      return own.userID === null || own.userID === User.openAccountId(state) ? own : initialState;
    },
    reducer,
    pageLength,
    /** The first page, of all or of what the query asks for. */
    load,
    /** The same after a pause, for a phrase that is being typed. */
    search: (query: Query | undefined) => load(query, SEARCH_PAUSE),
    /** The first page again. */
    refresh,
    next,
    /** What has changed at the service. A new row stands first. */
    add,
    change,
    remove,
    /** What the effect tells. */
    told: { begun, arrived, failed, stopped },
  };
}
export type PagedListOf<Row extends { id: unknown }, Query = undefined> = ReturnType<
  typeof createPagedList<Row, Query>
>;
