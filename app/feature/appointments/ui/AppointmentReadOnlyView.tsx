import { StyleSheet, View } from 'react-native';
import { HideTalkingHead } from '@/feature/messenger/ui/TalkingHeadHold';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import type { Appointment } from '../model';
import { isAppointmentBusy } from '../selectors';
import { AppointmentDetails } from './AppointmentDetails';

/** What the clients of an appointment see. */
export function AppointmentReadOnlyView({ appointment }: { appointment: Appointment }) {
  const today = useToday();
  const isLoading = useAppSelector(isAppointmentBusy);
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(appointment.startDate, today),
          headerLeft: <BackButton />,
        })}
      />
      <View style={styles.page}>
        <AppointmentDetails appointment={appointment} />
        <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
