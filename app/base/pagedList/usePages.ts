import { isBusy } from '@/base/busy/useIsBusy';
import { isDeepEqual } from '@/core/isDeepEqual';
import type { RootState } from '@/root/types';
import { useAppSelector } from '@/ui/store';
import { busyPage, type PageName } from './loadPages';

interface Pages {
  /** Which page is on its way, and which one did not come. */
  loading: PageName | null;
  failed: PageName | null;
}

/** How the list that `loadPages` knows by this name gets on. */
export function pagesOf(state: Pick<RootState, 'busy' | 'failedPages'>, list: string): Pages {
  const loading = (['first', 'next'] as const).find((page) => isBusy(state, busyPage(list, page))) ?? null;
  return { loading, failed: loading ? null : (state.failedPages[list] ?? null) };
}
export const usePages = (list: string): Pages => useAppSelector((state) => pagesOf(state, list), isDeepEqual);
