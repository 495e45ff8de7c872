import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import type { Action } from '@/base/effects/epic';
import { units as unitsOf } from '@/base/settings/units';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { MOVE_TO_TODAY, navbarEvents } from '@/navigation/bar/navbarEvents';
import { useClientID } from '@/navigation/useClientID';
import type { DragListHandle } from '@/ui/components/draggableSectionList/DragList';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useToday } from '@/ui/components/useToday';
import { useAppSelector } from '@/ui/store';
import {
  completeCalendarItem,
  moveItem,
  refreshCalendarTap,
  refreshDownCalendar,
  refreshUpCalendar,
  removeCalendarItemWithDaily,
} from '../actions';
import { busyCalendar, type ItemOnDay } from '../model';
import { createCalendarBuilder, getMoveDates, type CalendarRow } from '../timelineRows';
import { CalendarTimeline } from './timeline/CalendarTimeline';

interface Props {
  /** What a press on a row does; that of a day's header, too. */
  getClickAction: (item: ItemOnDay<CalendarRow['type']>) => Action;
  isFocused: boolean;
}

const findToday = (rows: readonly CalendarRow[]) => rows.findIndex((row) => row.type === 'header' && row.isToday);

/** What the loaded days hold. It opens at today, and grows at both ends. */
export function CalendarList({ getClickAction, isFocused }: Props) {
  const dispatch = useDispatch();
  const list = useRef<DragListHandle>(null);
  const [build] = useState(createCalendarBuilder);
  const days = useAppSelector((state) => state.calendar.data);
  const isLoaded = useAppSelector((state) => state.calendar.loaded !== undefined);
  const startDate = useAppSelector((state) => state.calendar.startDate);
  const endDate = useAppSelector((state) => state.calendar.endDate);
  const version = useAppSelector((state) => state.calendar.forceReload);
  const units = useAppSelector(unitsOf);
  const today = useToday();
  const userID = useClientID();
  const isLoading = useIsBusy(busyCalendar(userID));
  const isLoadingUp = useIsBusy(busyCalendar(userID, 'earlier'));
  const isLoadingDown = useIsBusy(busyCalendar(userID, 'later'));
  const rows = useMemo(
    () => build(days, { startDate, endDate }, today, units),
    [build, days, startDate, endDate, today, units],
  );

  const itemOf = <Kind extends string>({ type, date, id = 0 }: { type: Kind; date: string; id?: number }) => ({
    type,
    id,
    date,
    userID,
  });
  const showToday = useEffectEvent(() => {
    const index = findToday(rows);
    if (index >= 0) list.current?.scrollToIndex(index, true);
  });
  useEffect(() => navbarEvents.on(MOVE_TO_TODAY, () => showToday()), []);

  // Days of which nothing is known must not look as if nothing stood on them.
  const isKnown = isLoaded || days.length > 0;
  if (!isKnown && !isLoading) return <NullScreen type="calendar" onRetry={() => dispatch(refreshCalendarTap())} />;
  return (
    <CalendarTimeline
      // The first days open at today.
      key={String(isKnown)}
      ref={list}
      data={rows}
      // Stored days don't tell of those without anything.
      isKnown={isLoaded}
      version={version}
      initialIndex={Math.max(findToday(rows), 0)}
      isSettled={isFocused && !isLoading}
      refreshing={isLoading}
      refreshingUp={isLoadingUp}
      refreshingDown={isLoadingDown}
      onStartReached={() => isKnown && dispatch(refreshUpCalendar())}
      onEndReached={() => isKnown && dispatch(refreshDownCalendar())}
      onItemClick={(row) => dispatch(getClickAction(itemOf(row)))}
      onDeleteItem={(row) => dispatch(removeCalendarItemWithDaily(itemOf(row)))}
      onCompleteItem={(row) => dispatch(completeCalendarItem(itemOf(row)))}
      onMovedItem={(from, to, before) => {
        const row = before[from];
        if (row && row.type !== 'header') dispatch(moveItem({ ...itemOf(row), ...getMoveDates(from, to, before) }));
      }}
      onSwipeLeft={() => dispatch(qdUsageThrowEvent(EVENT_ACTION.CALENDAR_SWIPELEFT))}
    />
  );
}
