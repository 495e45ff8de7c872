import { createAction } from '@reduxjs/toolkit';
import type { NavState } from '../model';

/**
 * Work on a screen that outlives the app: the screen saves the stack when it opens and what it holds whenever that
 * changes, and finishes the workflow when it closes. Without a key these speak of the signed-in user's own.
 * `upTo` is the key of the screen: what lies above it by now is no part of the work.
 */
export const updateWorkflowRoute = createAction('UPDATE_WORKFLOW_ROUTE', (upTo: string | null = null) => ({
  payload: { upTo },
}));
export const updateWorkflowState = createAction('UPDATE_WORKFLOW_STATE', (state: object, key?: number) => ({
  payload: { state, key },
}));
export const finishWorkflow = createAction('FINISH_WORKFLOW', (key?: number) => ({ payload: { key } }));

/** The answers to those; screens don't send them. */
export const workflowRoute = createAction('WORKFLOW_ROUTE', (key: number, routeState: NavState) => ({
  payload: { key, routeState },
}));
export const workflowState = createAction('WORKFLOW_STATE', (key: number, state: object) => ({
  payload: { key, state },
}));
export const workflowClear = createAction<number>('WORKFLOW_CLEAR');
