import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { LinkedText } from '@/ui/components/LinkedText';
import { ListSection } from '@/ui/components/list/ListSection';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { appt as texts } from '@/ui/texts/appointments';
import { colors } from '@/ui/theme/colors';
import type { Appointment } from '../model';
import { getIsVideoCallEnabled } from '../selectors';
import { getAppointmentTypeText } from '../times';
import { openVideoCall } from '../videoCall/actions';
import { appointmentImages } from './appointmentImages';

interface Props {
  appointment: Appointment;
  /** Stands between the time and the notes. */
  children?: ReactNode;
}

/** What, when, the notes, and the way into the call. */
export function AppointmentDetails({ appointment, children }: Props) {
  const { appointmentType, notes, actionInfo } = appointment;
  return (
    <View style={styles.page}>
      <ScrollView>
        <View style={styles.status}>
          <Image source={appointmentImages.appointment} style={styles.picture} />
          <Label role="heading" style={styles.type}>
            {appointmentType?.name || '-'}
          </Label>
          <Label style={styles.time}>{getAppointmentTypeText(appointment)}</Label>
        </View>
        {children}
        <ListSection title="Notes" />
        <View style={styles.notes}>
          <LinkedText selectable style={styles.text}>
            {notes || '-'}
          </LinkedText>
        </View>
      </ScrollView>
      {actionInfo?.isVideoCall && <JoinButton id={appointment.id} />}
    </View>
  );
}

function JoinButton({ id }: { id: number }) {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const isEnabled = useAppSelector(getIsVideoCallEnabled);
  return (
    <View style={[styles.join, { paddingBottom: bottom + 16 }, !isEnabled && styles.disabled]}>
      <PrimaryButton
        text={texts.videoCallButtonText}
        disabled={!isEnabled}
        onPress={() => dispatch(openVideoCall(id))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  status: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 24 },
  picture: { width: 120, height: 120, marginBottom: 16 },
  type: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: colors.dark },
  time: { marginTop: 4, fontSize: 16, lineHeight: 22, color: colors.gray },
  notes: { padding: 16 },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  join: { alignItems: 'center', paddingTop: 16 },
  disabled: { opacity: 0.4 },
});
