import { createReducer } from '@reduxjs/toolkit';
import type { NavState } from '../model';
import { workflowClear, workflowRoute, workflowState } from './actions';

interface Workflow {
  /** Up to the topmost screen with work. */
  route?: NavState;
  state?: object;
  /** What the open screens hold, by their keys. */
  screens?: Record<string, object>;
}

export interface WorkflowSlice {
  byKey: Record<number, Workflow>;
}

const initialState: WorkflowSlice = { byKey: {} };

export const workflowReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(workflowRoute, ({ byKey }, { payload: { key, routeState } }) => {
      const { screens = {}, ...work } = byKey[key] ?? {};
      const isOpen = (screen: string) => routeState.routes.some((route) => route.key === screen);
      const open = Object.entries(screens).filter(([screen]) => isOpen(screen));
      byKey[key] = { ...work, route: routeState, screens: Object.fromEntries(open) };
    })
    .addCase(workflowState, ({ byKey }, { payload: { key, state, screen } }) => {
      const work = byKey[key];
      if (screen === undefined) {
        byKey[key] = { ...work, state };
        return;
      }
      const { [screen]: old, ...others } = work?.screens ?? {};
      const held = Object.entries({ ...old, ...state }).filter(([, value]) => value !== undefined);
      byKey[key] = { ...work, screens: held.length > 0 ? { ...others, [screen]: Object.fromEntries(held) } : others };
    })
    .addCase(workflowClear, ({ byKey }, { payload }) => {
      delete byKey[payload];
    }),
);
