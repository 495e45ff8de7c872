import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { clearTimelineData, saveTimelineData, saveTimelineFilter, showActivityIndicator } from './actions';
import { PAGE, type Direction, type TimelineActivity, type TimelineFilter } from './model';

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
      if (direction === 'older') return { ...state, timelineData: appendPage(loaded, data) };
      // An activity that is sent again has changed: it moves up.
      const all = appendPage(data, loaded);
      // A full page that has nothing of what is loaded may not reach down to it: the list goes on from the page's end.
      const hasGap = data.length >= PAGE && all.length === data.length + loaded.length;
      return { ...state, timelineData: hasGap ? data : all };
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
