import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { clearTimelineData, saveTimelineData, saveTimelineFilter, showActivityIndicator } from './actions';
import type { Direction, TimelineActivity, TimelineFilter } from './model';

export interface TimelineState {
  /** Newest first. Null until the first answer, and while all is loaded anew. */
  timelineData: TimelineActivity[] | null;
  inProgress: boolean;
  /** Of the last page that was asked for. */
  indicatorDirection?: Direction;
}

export const timelineReducer = createReducer<TimelineState>({ timelineData: null, inProgress: false }, (builder) =>
  builder
    .addCase(showActivityIndicator, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveTimelineData, (state, { payload: { data, direction } }) => {
      const loaded = state.timelineData ?? [];
      // An activity that is sent again has changed: it moves up.
      return { ...state, timelineData: direction === 'newer' ? appendPage(data, loaded) : appendPage(loaded, data) };
    })
    .addCase(clearTimelineData, (state) => ({ ...state, timelineData: null })),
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
