import { createAction } from '@reduxjs/toolkit';
import type { PageName } from '@/base/pagedList/loadPages';
import type { TimelineActivity, TimelineFilter } from './model';

/** Loads the first page anew, or the one that follows. */
export const getTimelineList = createAction('GET_TIMELINE_LIST', (page: PageName) => ({ payload: { page } }));
/** Loads what has happened since the newest activity that is loaded, or the first page, in which others may have changed. */
export const getNewerActivities = createAction('GET_NEWER_ACTIVITIES', (part: 'newer' | 'first' = 'newer') => ({
  payload: { part },
}));
/** The same, but says so when there is no connection. */
export const getTimelineListOnStartReached = createAction('GET_TIMELINE_LIST_ON_START_REACHED');
export const openTimelineFilterScreen = createAction('OPEN_TIMELINE_FILTER_SCREEN');
/** Shows another choice of activities. */
export const setTimelineFilter = createAction<Partial<TimelineFilter>>('TIMELINE_SET_FILTER');
/** Something was added to the notification centre: the timeline and the bell follow. */
export const refreshOverviewData = createAction('REFRESH_OVERVIEW_DATA');

export const saveTimelineData = createAction('TIMELINE_DATA', (data: TimelineActivity[], part: PageName | 'newer') => ({
  payload: { data, part },
}));
export const clearTimelineData = createAction('CLEAR_TIMELINE_DATA');
export const saveTimelineFilter = createAction('SAVE_TIMELINE_FILTER', (filters: Partial<TimelineFilter>) => ({
  payload: { filters },
}));
