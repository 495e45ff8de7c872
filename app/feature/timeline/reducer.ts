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
      if (part === 'next') return { timelineData: appendPage(loaded, data), isComplete };
      // What the first page reaches and does not hold any more is gone.
      const oldest = data.at(-1)?.date ?? '';
      const rest = part === 'first' ? loaded.filter(({ date }) => date <= oldest) : loaded;
      // A full page that has nothing of what is loaded may not reach down to it: the list goes on from the page's end.
      const isApart = appendPage(data, loaded).length === data.length + loaded.length;
      const hasGap = data.length >= PAGE && (isApart || rest.length === 0);
      if (hasGap) return { timelineData: data, isComplete: false };
      // An activity that is sent again has changed: it moves up.
      return { timelineData: appendPage(data, rest), isComplete: wasComplete || (isComplete && rest.length === 0) };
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
