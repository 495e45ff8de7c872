import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyItem } from '@/feature/calendar/model';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { AnimatedEditNavbar } from '@/feature/calendar/ui/item/AnimatedEditNavbar';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { PageIndicator } from '@/ui/components/pageIndicator/PageIndicator';
import { ScreenContext } from '@/ui/components/screenContext';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { Slides } from '@/ui/components/Slides';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { removeAppointment, type DeleteAction } from '../actions';
import { toClient, toTilePages } from '../form';
import type { Appointment } from '../model';
import { getTileSize } from '../options';
import { appointmentTypes } from '../selectors';
import { AppointmentDetails } from './AppointmentDetails';
import { AppointmentClientList } from './editor/AppointmentClientList';
import { AppointmentEditor } from './editor/AppointmentEditor';
import { AttendeeTilePage } from './tiles/AttendeeTilePage';

interface Props {
  /** None yet: it is a new one. */
  appointment: Appointment | undefined;
  /** "YYYY-MM-DD" */
  date: string;
  startsWithEdit?: boolean | undefined;
}

/** A trainer's own page of an appointment. */
export function AppointmentScreen({ appointment, date, startsWithEdit = false }: Props) {
  const dispatch = useDispatch();
  const screen = useContext(ScreenContext);
  const [editing, setEditing] = useKept<'form' | 'clients' | null>('editing', startsWithEdit ? 'form' : null);
  const [isAfterForm, setAfterForm] = useState(false);
  // Its types may come late.
  const hasTypes = useAppSelector((state) => appointmentTypes(state).length > 0);
  if (!appointment)
    return <AppointmentEditor key={`${hasTypes}`} date={date} onClose={() => dispatch(navigateBack())} />;
  if (!editing) return <AppointmentView appointment={appointment} isAfterForm={isAfterForm} onEdit={setEditing} />;
  const close = () => {
    setAfterForm(true);
    setEditing(null);
  };
  return (
    <ScreenContext value={{ ...screen, isSheet: true }}>
      <AppointmentEditor
        appointment={appointment}
        date={appointment.startDate}
        startsWithClients={editing === 'clients'}
        onClose={close}
      />
    </ScreenContext>
  );
}

interface ViewProps {
  appointment: Appointment;
  isAfterForm: boolean;
  onEdit: (what: 'form' | 'clients') => void;
}

/** The clients of a group have pages of their own beside it. */
function AppointmentView({ appointment, isAfterForm, onEdit }: ViewProps) {
  const today = useToday();
  const [isMoving, setMoving] = useState(false);
  const [index, setIndex] = useState(0);
  const showMenu = useMenu(appointment, () => setMoving(true));
  const { id, startDate, attendents = [], appointmentType } = appointment;
  const isBusy = useIsBusy(busyItem('appointment', id));
  const pages = toTilePages(appointment, getTileSize());
  const shown = Math.min(index, pages.length);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isBusy,
          headerTitle: getDayLabel(startDate, today),
          headerLeft: <CloseButton />,
          headerRight: (
            <AnimatedEditNavbar
              showEdit
              hideCommentButton
              isAfterForm={isAfterForm}
              openMenu={showMenu}
              onEdit={() => onEdit('form')}
            />
          ),
        })}
      />
      <View style={styles.page}>
        <Slides
          index={shown}
          count={pages.length + 1}
          isFixed={pages.length === 0}
          onTurn={setIndex}
          renderSlide={(slide) => {
            const tiles = pages[slide - 1];
            return tiles ? (
              <AttendeeTilePage tiles={tiles} onAdd={() => onEdit('clients')} />
            ) : (
              <AppointmentDetails appointment={appointment}>
                <AppointmentClientList clients={attendents.map(toClient)} />
              </AppointmentDetails>
            );
          }}
        />
        {appointmentType?.isGroupAppointment && (
          <PageIndicator number={pages.length + 1} active={shown} onTurn={setIndex} style={styles.dots} />
        )}
        <LoadingOverlay inProgress={isBusy} />
      </View>
      <DatePickerModal
        visible={isMoving}
        itemToMove={{ type: 'appointment', id, date: startDate.slice(0, 10) }}
        onRequestClose={() => setMoving(false)}
      />
    </View>
  );
}

/** Of a series the user says how much is deleted. */
function useMenu({ id, isRecurring }: Appointment, move: () => void) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const remove = (deleteAction?: DeleteAction) => () => dispatch(removeAppointment(id, deleteAction));
  const askForSeries = buildActionSheet(
    [
      { option: moreMenu.deleteThis, action: remove('single') },
      { option: moreMenu.deleteAfter, action: remove('future') },
      { option: moreMenu.deleteAll, action: remove('all') },
      { option: moreMenu.cancel },
    ],
    showSheet,
    moreMenu.deleteTitle,
  );
  return buildActionSheet(
    [
      { option: moreMenu.move, action: move },
      {
        option: moreMenu.delete,
        action: isRecurring ? askForSeries : () => commonAlerts.showDeleteAlert(remove()),
      },
      { option: moreMenu.cancel },
    ],
    showSheet,
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white }, dots: { marginBottom: 8 } });
