import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { unitsChanged } from '@/core/actions';
import { clearTimelineData, saveTimelineData, saveTimelineFilter } from './actions';
import { PAGE, type TimelineActivity, type TimelineFilter } from './model';

export interface TimelineState {
  /** Newest first. */
  timelineData: TimelineActivity[];
  /** The last page has come. */
  isComplete: boolean;
}
const initialState: TimelineState = { timelineData: [], isComplete: false };

export const timelineReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveTimelineData, ({ timelineData: loaded, isComplete: wasComplete }, { payload: { data, part } }) => {
      const isComplete = data.length === 0;
      if (part === 'first') return { timelineData: data, isComplete };
      if (part === 'next') return { timelineData: appendPage(loaded, data), isComplete };
      // An activity that is sent again has changed: it moves up.
      const all = appendPage(data, loaded);
      // A full page that has nothing of what is loaded may not reach down to it: the list goes on from the page's end.
      const hasGap = data.length >= PAGE && all.length === data.length + loaded.length;
      return hasGap ? { timelineData: data, isComplete: false } : { timelineData: all, isComplete: wasComplete };
    })
    .addCase(clearTimelineData, () => initialState)
    // Its figures come in the user's units.
    .addCase(unitsChanged, () => initialState),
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
