import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import type { ScreenProps } from '@/navigation/model';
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
  return (
    <MissingItem
      title={getDayLabel(date, today)}
      isBusy={useIsBusy(loadingAppointment(id))}
      error={isDeleted ? 'ENTRY_DELETED' : 'CONNECTION_ERROR'}
      onRetry={() => dispatch(fetechAppointment(id))}
    />
  );
}
