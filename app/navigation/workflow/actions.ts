import { createAction } from '@reduxjs/toolkit';
import type { NavState } from '../model';

/**
 * Work on a screen that outlives the app: the screen with this key comes back, and those below it, with what they hold.
 * It is over once the screen has closed, or says so.
 */
export const updateWorkflowRoute = createAction('UPDATE_WORKFLOW_ROUTE', (screen: string, hasWork = true) => ({
  payload: { screen, hasWork },
}));
/**
 * The screen with this key holds this, too, by now; what is undefined it holds no more. Without a key it is all that the
 * signed-in user's work has in common.
 */
export const updateWorkflowState = createAction('UPDATE_WORKFLOW_STATE', (state: object, screen?: string) => ({
  payload: { state, screen },
}));

/** The answers to those, by the user's id; screens don't send them. */
export const workflowRoute = createAction('WORKFLOW_ROUTE', (key: number, routeState: NavState) => ({
  payload: { key, routeState },
}));
export const workflowState = createAction('WORKFLOW_STATE', (key: number, state: object, screen?: string) => ({
  payload: { key, state, screen },
}));
export const workflowClear = createAction<number>('WORKFLOW_CLEAR');
