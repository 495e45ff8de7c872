import { createAction } from '@reduxjs/toolkit';
import type { Page, TimelineActivity, TimelineFilter } from './model';

/** Loads the first page anew, or the one that follows. */
export const getTimelineList = createAction('GET_TIMELINE_LIST', (page: Page) => ({ payload: { page } }));
/** Loads what has happened since the newest activity that is loaded. */
export const getNewerActivities = createAction('GET_NEWER_ACTIVITIES');
/** The same, but says so when there is no connection. */
export const getTimelineListOnStartReached = createAction('GET_TIMELINE_LIST_ON_START_REACHED');
export const openTimelineFilterScreen = createAction('OPEN_TIMELINE_FILTER_SCREEN');
/** Shows another choice of activities. */
export const setTimelineFilter = createAction<Partial<TimelineFilter>>('TIMELINE_SET_FILTER');
/** Something was added to the notification centre: the timeline and the bell follow. */
export const refreshOverviewData = createAction('REFRESH_OVERVIEW_DATA');

/** A page is on its way; null: none any more. */
export const timelineProgress = createAction('TIMELINE_PROGRESS', (loading: Page | null) => ({ payload: { loading } }));
export const saveTimelineData = createAction('TIMELINE_DATA', (data: TimelineActivity[], part: Page | 'newer') => ({
  payload: { data, part },
}));
export const timelineFailed = createAction('TIMELINE_FAILED', (failed: Page) => ({ payload: { failed } }));
export const clearTimelineData = createAction('CLEAR_TIMELINE_DATA');
export const saveTimelineFilter = createAction('SAVE_TIMELINE_FILTER', (filters: Partial<TimelineFilter>) => ({
  payload: { filters },
}));
