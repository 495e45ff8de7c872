import { noOp } from '@/core/actions';
import type { Action } from '@/base/effects/epic';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import type { RootState } from '@/root/types';
import { activateAddMenuButton, type MoveRequest } from './actions';
import { kindOf } from './kinds';
import type { CalendarItem, CalendarItemKind } from './model';

type Touch = 'click' | 'delete' | 'complete';
/** For what nothing follows from a touch. */
export const ignoreTouch = (touch: Touch, type: string, id: number, date: string): Action => ({
  ...noOp(),
  meta: { type, id, date, message: `No ${touch} handler for ${type} in calendar` },
});

/** What a touch on a row does. That of a day's header adds to the day. */
export function getClickAction(
  type: CalendarItemKind | 'header',
  id: number,
  date: string,
  fromThingsToDo = false,
): Action {
  if (type === 'header') return activateAddMenuButton(date);
  const from = fromThingsToDo ? EVENT_FROM.THINGS_TO_DO : EVENT_FROM.CALENDAR;
  return kindOf(type)?.open(id, date, from) ?? ignoreTouch('click', type, id, date);
}

export const getDeleteAction = (type: CalendarItemKind, id: number, date: string): Action =>
  kindOf(type)?.remove?.(id, date) ?? ignoreTouch('delete', type, id, date);

export const getCompleteAction = (type: CalendarItemKind, id: number, date: string): Action =>
  kindOf(type)?.complete?.(id) ?? ignoreTouch('complete', type, id, date);

/** Saves it on its new day. */
export const getMoveAction = (item: MoveRequest, existing?: CalendarItem): Action =>
  kindOf(item.type)?.move?.(item, existing) ?? { ...noOp(), meta: { message: "Didn't trigger move", item } };

/** Whether the user may delete it. */
export const deletePermission = (state: RootState, item: CalendarItem | undefined): boolean =>
  !item || (kindOf(item.type)?.mayRemove?.(state, item) ?? true);
