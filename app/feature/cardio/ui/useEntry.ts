import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyItem } from '@/feature/calendar/model';
import { useLoadItem } from '@/feature/calendar/ui/item/useLoadItem';
import { useClientID } from '@/navigation/useClientID';
import { useAppSelector } from '@/ui/store';
import { updateCardio } from '../actions';

/** The session of a screen, which loads it. Where something is typed, it stays though it is gone or cannot be loaded. */
export function useEntry(id: number, isForm = false) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const held = useAppSelector(({ cardio }) => cardio.cardioById[id]);
  const error = useAppSelector(({ cardio }) => cardio.errors[id]);
  const isBusy = useIsBusy(busyItem('cardio', id));
  const load = () => void dispatch(updateCardio(id, userID));
  useLoadItem(!held && !error && !isBusy, load, isForm);
  return { entry: error && !isForm ? undefined : held, isBusy, error, onRetry: load };
}
