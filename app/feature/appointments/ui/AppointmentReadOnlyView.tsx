import { StyleSheet, View } from 'react-native';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { colors } from '@/ui/theme/colors';
import type { Appointment } from '../model';
import { AppointmentDetails } from './AppointmentDetails';

/** What the clients of an appointment see. */
export function AppointmentReadOnlyView({ appointment }: { appointment: Appointment }) {
  const today = useToday();
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(appointment.startDate, today),
          headerLeft: <BackButton />,
        })}
      />
      <AppointmentDetails appointment={appointment} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
