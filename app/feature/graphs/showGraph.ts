import type { StateReader } from '@/base/effects/epic';
import { navigateTo, replaceTo } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { RootState } from '@/root/types';

/** Its screen loads it. Of the menu of an open graph another one takes its place. */
export const showGraph = (store: StateReader<RootState>, type: string) =>
  (watchTop(store, 'Graphs')() ? replaceTo : navigateTo)('Graphs', { type, transition: { type: 'slideVertical' } });
