import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { clearTimelineData, saveTimelineData, saveTimelineFilter, timelineFailed, timelineProgress } from './actions';
import { PAGE, type Page, type TimelineActivity, type TimelineFilter } from './model';

export interface TimelineState {
  /** Newest first. */
  timelineData: TimelineActivity[];
  /** The last page has come. */
  isComplete: boolean;
  /** Which page is on its way, and which one did not come. */
  loading: Page | null;
  failed: Page | null;
}
const initialState: TimelineState = { timelineData: [], isComplete: false, loading: null, failed: null };

export const timelineReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(timelineProgress, (state, { payload: { loading } }) => ({
      ...state,
      loading,
      failed: loading ? null : state.failed,
    }))
    .addCase(timelineFailed, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveTimelineData, (state, { payload: { data, part } }) => {
      const loaded = state.timelineData;
      const isComplete = data.length === 0;
      if (part === 'first') return { ...state, timelineData: data, isComplete, failed: null };
      if (part === 'next') return { ...state, timelineData: appendPage(loaded, data), isComplete, failed: null };
      // An activity that is sent again has changed: it moves up.
      const all = appendPage(data, loaded);
      // A full page that has nothing of what is loaded may not reach down to it: the list goes on from the page's end.
      const hasGap = data.length >= PAGE && all.length === data.length + loaded.length;
      return hasGap
        ? { ...state, timelineData: data, isComplete: false, failed: null }
        : { ...state, timelineData: all, failed: null };
    })
    .addCase(clearTimelineData, () => initialState),
);

const everything: TimelineFilter = {
  view: 'trainer',
  clientID: null,
  trainerID: null,
  locationID: null,
  userGroupID: null,
  category: 'all',
};
export const timelineFilterReducer = createReducer(everything, (builder) =>
  builder.addCase(saveTimelineFilter, (state, { payload }) => ({ ...state, ...payload.filters })),
);
