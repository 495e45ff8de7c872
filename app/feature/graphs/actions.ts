import { createAction } from '@reduxjs/toolkit';

/** Opens the graph of one body stat, such as "bodyweight". */
export const openBodystatsGraphByType = createAction<string>('OPEN_BODYSTATS_GRAPH_BY_TYPE');
/** Opens the graph of one movement; "totalscore" is that of their sum. */
export const openFmsGraphByType = createAction('OPEN_FMS_GRAPH_BY_TYPE', (type: string, tab: 'full' | 'modified') => ({
  payload: { type, tab },
}));
