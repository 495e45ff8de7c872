import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import type { RootState } from '@/root/types';
import { activateAddMenuButton, type MoveRequest } from './actions';
import { kindOf } from './kinds';
import type { CalendarItem, ItemOnDay } from './model';

type Touch = 'click' | 'delete' | 'complete';
/** For what nothing follows from a touch. */
export const ignoreTouch = (touch: Touch, item: ItemOnDay): Action => ({
  ...noOp(),
  meta: { ...item, message: `No ${touch} handler for ${item.type} in calendar` },
});

/** What a touch on a row does. That of a day's header adds to the day. */
export function getClickAction(item: ItemOnDay, fromThingsToDo = false): Action {
  if (item.type === 'header') return activateAddMenuButton(item.date);
  const from = fromThingsToDo ? EVENT_FROM.THINGS_TO_DO : EVENT_FROM.CALENDAR;
  return kindOf(item.type)?.open(item, from) ?? ignoreTouch('click', item);
}

export const getDeleteAction = (item: ItemOnDay): Action =>
  kindOf(item.type)?.remove?.(item) ?? ignoreTouch('delete', item);

export const getCompleteAction = (item: ItemOnDay): Action =>
  kindOf(item.type)?.complete?.(item) ?? ignoreTouch('complete', item);

/** Saves it on its new day. */
export const getMoveAction = (item: MoveRequest, existing?: CalendarItem): Action =>
  kindOf(item.type)?.move?.(item, existing) ?? { ...noOp(), meta: { message: "Didn't trigger move", item } };

/** Whether the user may delete it. */
export const deletePermission = (state: RootState, item: CalendarItem | undefined): boolean =>
  !item || (kindOf(item.type)?.mayRemove?.(state, item) ?? true);
