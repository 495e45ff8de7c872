import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyItem } from '@/feature/calendar/model';
import { useLoadItem } from '@/feature/calendar/ui/item/useLoadItem';
import { useClientID } from '@/navigation/useClientID';
import { useAppSelector } from '@/ui/store';
import { updateFms } from '../actions';
import { withTypeOf } from '../model';
import { assessment, chosenType } from '../selectors';

/** The assessment of a screen, which loads it. A form keeps one that is gone. */
export function useAssessment(id: number, isForm: boolean) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const held = useAppSelector((state) => assessment(state, id));
  const fmsType = useAppSelector((state) => chosenType(state, userID));
  const failure = useAppSelector((state) => state.fms.errors[id]);
  const error = failure ?? undefined;
  const isBusy = useIsBusy(busyItem('fms', id));
  const load = () => void dispatch(updateFms(id, userID));
  // What a form only remembers, as after a restart, may have got more results since.
  useLoadItem(!held && !error && !isBusy, load, isForm && failure === null);
  const isGone = error === 'ENTRY_DELETED' && !isForm;
  const record = isGone || !held ? undefined : withTypeOf(held, fmsType);
  return { record, fmsType, userID, isBusy, error, onRetry: load };
}
