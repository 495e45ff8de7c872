import { Keyboard, StyleSheet, View } from 'react-native';
import { useSave } from '@/base/saving/useSave';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { CoverableView } from '@/platform/covering';
import { GROWING } from '@/platform/textInput';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MultilineInput } from '@/ui/components/noteEditor/MultilineInput';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { dayjs } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { appt as texts } from '@/ui/texts/appointments';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { addAppointments, addRepeatAppointment, updateAppointment } from '../../actions';
import {
  areThereChangesInClients,
  createForm,
  findClientProblem,
  getOfferedTypes,
  isSameForm,
  redo,
  toForm,
  withOption,
  type AppointmentClient,
  type AppointmentForm,
} from '../../form';
import type { Appointment } from '../../model';
import { getOptionRows, limitOf, prepareSavingData, repeatOnRow } from '../../options';
import { weekdayOf } from '../../repeat';
import { appointmentTypes, getIsVideoCallEnabled } from '../../selectors';
import { AppointmentClientList } from './AppointmentClientList';
import { AppointmentClientPicker } from './AppointmentClientPicker';
import { AppointmentOptionPicker } from './AppointmentOptionPicker';
import { AppointmentOptionsList } from './AppointmentOptionsList';

const LONGEST_NOTES = 300;

interface Props {
  /** Left out for a new one. */
  appointment?: Appointment;
  /** The day of a new one. */
  date: string;
  /** The user chooses clients first. */
  startsWithClients?: boolean;
  onClose: () => void;
}

/** Books an appointment, or changes one. */
export function AppointmentEditor({ appointment, date, startsWithClients = false, onClose }: Props) {
  const allTypes = useAppSelector(appointmentTypes);
  const isVideoCallEnabled = useAppSelector(getIsVideoCallEnabled);
  const types = getOfferedTypes(allTypes, isVideoCallEnabled, appointment);
  const [{ start, form }, setForms] = useKept('forms', () => {
    const first = appointment ? toForm(appointment) : createForm(date, types);
    return { start: first, form: first };
  });
  const setForm = (changed: AppointmentForm) => setForms({ start, form: changed });
  /** Who is chosen in the open picker. */
  const [picked, setPicked] = useKept<readonly AppointmentClient[] | null>(
    'picked',
    startsWithClients ? form.clients : null,
  );
  const [isChoosingDays, setChoosingDays] = useKept('isChoosingDays', false);
  const { save, isSaving } = useSave(onClose);

  const { options, clients, notes, isVideoCall } = form;
  const type = types.find(({ appointmentTypeID }) => appointmentTypeID === options.appointmentTypeID);
  const limit = limitOf(type);

  const tellClientProblem = (wanted: readonly object[]) => {
    const problem = findClientProblem(wanted, type);
    if (problem) showAlert(problem.title, problem.message);
    return problem;
  };
  const submit = () => {
    Keyboard.dismiss();
    if (picked) {
      setForm({ ...form, clients: picked });
      setPicked(null);
      return;
    }
    if (tellClientProblem(clients)) return;
    const { data, dates } = prepareSavingData(options, clients, notes, { isVideoCall });
    const [times] = dates;
    const name = type?.name ?? '';
    if (!times) showAlert(texts.errorRepeatTitle, texts.errorRepeatMessage);
    else if (appointment && isSameForm(form, start)) onClose();
    else if (appointment) save(updateAppointment(appointment.id, start, form));
    else if (data.isRecurring) save(addRepeatAppointment(data, dates, name));
    else save(addAppointments(data, times, name));
  };
  const cancel = () => {
    const isChanged = picked ? areThereChangesInClients(clients, picked) : !isSameForm(form, start);
    const leave = picked ? () => setPicked(null) : onClose;
    if (isChanged) commonAlerts.showDiscardAlert(leave);
    else leave();
  };
  useBackButton(cancel);

  const today = useToday();

  // What has changed elsewhere meanwhile shows, unless it was changed here, too.
  const current = appointment ? toForm(appointment) : start;
  if (!isSameForm(current, start)) {
    setForms({ start: current, form: redo(start, form, current) });
    if (picked) setPicked(redo(start, { ...start, clients: picked }, current).clients);
  }

  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: getDayLabel(options.startTime, today),
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: <PrimaryText text={appointment ? navbar.save : navbar.add} onPress={submit} />,
        })}
      />
      <View style={styles.page}>
        <CoverableView isCovered={picked !== null} style={styles.page}>
          <KeyboardSpacer>
            <ScrollView keyboardShouldPersistTaps="handled">
              <AppointmentOptionsList
                options={options}
                rows={getOptionRows(options, types, !appointment)}
                onSave={(key, value) => setForm(withOption(form, key, value, types))}
                onChooseDays={() => {
                  const repeatOn = [weekdayOf(dayjs(options.startTime)), ...options.repeatOn];
                  setForm(withOption(form, 'repeatOn', repeatOn, types));
                  setChoosingDays(true);
                }}
              />
              <AppointmentClientList
                clients={clients}
                onChange={(next) => setForm({ ...form, clients: next })}
                onAdd={clients.length < limit ? () => setPicked(clients) : undefined}
              />
              <ListSection title="Notes" />
              <MultilineInput
                accessibilityLabel="Notes"
                placeholder={texts.noteInputPlaceholder}
                placeholderTextColor={colors.grayAluminium}
                maxLength={LONGEST_NOTES}
                value={notes}
                onChangeText={(text) => setForm({ ...form, notes: text })}
                style={styles.notes}
              />
            </ScrollView>
          </KeyboardSpacer>
        </CoverableView>
        <AppointmentClientPicker
          visible={picked !== null}
          selected={picked ?? clients}
          limit={limit}
          onChange={setPicked}
          onFull={() => tellClientProblem([...(picked ?? []), {}])}
        />
        <LoadingOverlay inProgress={isSaving} />
      </View>
      <AppointmentOptionPicker
        visible={isChoosingDays}
        row={repeatOnRow}
        selected={options.repeatOn}
        onSave={(days) => {
          setForm(withOption(form, 'repeatOn', days, types));
          setChoosingDays(false);
        }}
        onCancel={() => setChoosingDays(false)}
      />
      {/* A second tap on "Add" would add the appointment, one on a client would hit the next one, who has moved up. */}
      <DoubleTapGuard key={`${picked?.length} ${clients.length}`} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  notes: { ...GROWING, minHeight: 120, fontSize: 16, lineHeight: 22, color: colors.dark, textAlignVertical: 'top' },
});
