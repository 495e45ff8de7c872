import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useLoadItem } from '@/feature/calendar/ui/item/useLoadItem';
import type { ScreenProps } from '@/navigation/model';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { fetechAppointment } from '../actions';
import { loadingAppointment } from '../model';
import { findAppointment } from '../selectors';
import { AppointmentReadOnlyView } from './AppointmentReadOnlyView';
import { AppointmentScreen } from './AppointmentScreen';

/** An appointment: for its clients to read, for its trainer to change, or a new one. */
export default function Appointment({ params }: ScreenProps<'Appointment'>) {
  const { id, date, edit } = params;
  const appointment = useAppSelector((state) => findAppointment(state, id));
  const isReadOnly = useAppSelector(User.isClientSession);
  const dispatch = useDispatch();
  // What is held of it may have changed since.
  useLoadItem(false, () => id && dispatch(fetechAppointment(id)));
  if (id && !appointment) return <MissingAppointment id={id} date={date} isDeleted={appointment === null} />;
  if (isReadOnly) return appointment && <AppointmentReadOnlyView appointment={appointment} />;
  return <AppointmentScreen appointment={appointment ?? undefined} date={date} startsWithEdit={edit} />;
}

interface MissingProps {
  id: number;
  /** "YYYY-MM-DD" */
  date: string;
  isDeleted: boolean;
}

/** In place of one that loads, has not come, or was deleted elsewhere. */
function MissingAppointment({ id, date, isDeleted }: MissingProps) {
  const dispatch = useDispatch();
  const today = useToday();
  const isBusy = useIsBusy(loadingAppointment(id));
  const hasFailed = useHasFailed(false, isBusy);
  return (
    <MissingItem
      title={getDayLabel(date, today)}
      isBusy={isBusy}
      error={isDeleted ? 'ENTRY_DELETED' : hasFailed ? 'CONNECTION_ERROR' : undefined}
      onRetry={() => dispatch(fetechAppointment(id))}
    />
  );
}
