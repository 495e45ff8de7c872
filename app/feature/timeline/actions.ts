import { createAction } from '@reduxjs/toolkit';
import type { Direction, TimelineActivity, TimelineFilter } from './model';

/** Loads a page: older activities after those that are loaded (from 0: all anew), or newer ones above them. */
export const getTimelineList = createAction(
  'GET_TIMELINE_LIST',
  (direction: Direction, start: number | null = null) => ({ payload: { direction, start } }),
);
/** Loads what is newer, and says so when there is no connection. */
export const getTimelineListOnStartReached = createAction('GET_TIMELINE_LIST_ON_START_REACHED');
export const openTimelineFilterScreen = createAction('OPEN_TIMELINE_FILTER_SCREEN');
/** Shows another choice of activities. */
export const setTimelineFilter = createAction<Partial<TimelineFilter>>('TIMELINE_SET_FILTER');
/** Something was added to the notification centre: the timeline and the bell follow. */
export const refreshOverviewData = createAction('REFRESH_OVERVIEW_DATA');

export const showActivityIndicator = createAction(
  'TIMELINE_PROGRESS',
  (inProgress: boolean, indicatorDirection: Direction) => ({ payload: { inProgress, indicatorDirection } }),
);
export const saveTimelineData = createAction('TIMELINE_DATA', (data: TimelineActivity[], direction: Direction) => ({
  payload: { data, direction },
}));
export const clearTimelineData = createAction('CLEAR_TIMELINE_DATA');
export const saveTimelineFilter = createAction('SAVE_TIMELINE_FILTER', (filters: Partial<TimelineFilter>) => ({
  payload: { filters },
}));
