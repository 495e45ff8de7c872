import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyItem } from '@/feature/calendar/model';
import { useLoadItem } from '@/feature/calendar/ui/item/useLoadItem';
import { useClientID } from '@/navigation/useClientID';
import { useAppSelector } from '@/ui/store';
import { updateBodyStatsByID } from '../actions';

/** The entry of a screen, which loads it; absent until there is something to show. A form keeps one that is gone. */
export function useEntry(id: number, isForm = false) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const held = useAppSelector(({ bodyStats }) => bodyStats.data[id]);
  const failure = useAppSelector(({ bodyStats }) => bodyStats.error[id]);
  const error = failure?.error;
  const isBusy = useIsBusy(busyItem('bodyStat', id));
  const load = () => void dispatch(updateBodyStatsByID(id, userID));
  // What a form only remembers, as after a restart, may have got more measures since.
  useLoadItem(!held && !error && !isBusy, load, isForm && failure === null);
  const isGone = error === 'ENTRY_DELETED' && !isForm;
  return { entry: isGone ? undefined : held, isBusy, error, onRetry: load };
}
