import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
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
  date: string;
  isDeleted: boolean;
}

/** In place of one that loads, has not come, or was deleted elsewhere. */
function MissingAppointment({ id, date, isDeleted }: MissingProps) {
  const dispatch = useDispatch();
  const today = useToday();
  const isLoading = useIsBusy(loadingAppointment(id));
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: getDayLabel(date, today), headerLeft: <BackButton /> })} />
      <View style={styles.page}>
        {isDeleted ? (
          <NullScreen type="deletedEntry" />
        ) : (
          !isLoading && <NullScreen onRetry={() => dispatch(fetechAppointment(id))} />
        )}
        <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
