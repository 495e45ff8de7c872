import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { showInfo } from '@/base/alerts/actions';
import { usePages } from '@/base/pagedList/usePages';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { busyItem, isItem } from '@/feature/calendar/model';
import { useLoadItem } from '@/feature/calendar/ui/item/useLoadItem';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { navbarImages } from '@/navigation/bar/barImages';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { scheduledImages } from '@/ui/media/statusIcons';
import { useAppSelector } from '@/ui/store';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { deletePhotoReminder, loadPhotosAround, openTakePhoto } from '../actions';
import { busyPhotos, isAllowedToAddPhotos, NOT_TO_THE_FUTURE, REMINDER } from '../model';
import { photoListOf, photoUploadOf } from '../selectors';
import { GalleryView } from './gallery/GalleryView';

/** One day: its photos, or what asks for some. */
export default function PhotoDialog({ params: { id, type, date: openedDate } }: ScreenProps<'PhotoDialog'>) {
  const dispatch = useDispatch();
  const today = useToday();
  const userID = useClientID();
  // A reminder may be moved while it is on the screen, out of the loaded days, too.
  const movedTo = useAppSelector(({ calendar }) =>
    type === REMINDER ? calendar.data.find(({ items }) => items.some(isItem(id, REMINDER)))?.date : undefined,
  );
  const [date, setDate] = useState(openedDate);
  if (movedTo && movedTo !== date) setDate(movedTo);
  const { photos, isComplete, isGone } = useAppSelector((state) => photoListOf(state, userID));
  const { loading, failed } = usePages(busyPhotos(userID));
  const load = () => void dispatch(loadPhotosAround(userID, date, type === REMINDER ? undefined : id));
  useLoadItem(photos.length === 0 && !failed && !isComplete && !loading, load, true);
  // A reminder that was moved here has taken the place of this day's photos.
  const hasPhotos = date === openedDate && photos.some((photo) => photo.date === date);
  const upload = useAppSelector((state) => photoUploadOf(state, userID, date));
  /** As it was when the screen came to this day. */
  const [earlier, setEarlier] = useState({ date, upload });
  if (earlier.date !== date) setEarlier({ date, upload });
  const isSent = earlier.date === date && earlier.upload !== upload && upload?.progress === 100 && !upload.active;
  // Once the gallery shows it stays, whatever is deleted there.
  const [isGallery, setGallery] = useState(type !== REMINDER);
  if (!isGallery && (hasPhotos || isSent)) setGallery(true);
  if (!isGallery) return <Reminder id={id} date={date} userID={userID} />;
  if (photos.length === 0 && failed)
    return (
      <MissingItem
        title={date && getDayLabel(date, today)}
        isBusy={false}
        error={isGone ? 'ENTRY_DELETED' : 'CONNECTION_ERROR'}
        onRetry={load}
      />
    );
  // A photo may have the same number as the reminder.
  return <GalleryView date={date} id={type === REMINDER ? 0 : id} userID={userID} />;
}

function Reminder({ id, date, userID }: { id: number; date: string; userID: number }) {
  const dispatch = useDispatch();
  const today = useToday();
  const isBusy = useIsBusy(busyItem(REMINDER, id));
  useBackButton(() => dispatch(navigateBack()));
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: REMINDER },
    onDelete: () => dispatch(deletePhotoReminder(id, userID)),
  });
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(date, today),
          headerLeft: <CloseButton />,
          headerRight: <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />,
        })}
      />
      <TrackPanel
        title={texts.scheduledTitle}
        trackText={texts.addPhotos}
        image={scheduledImages.photos}
        onTrack={() => dispatch(isAllowedToAddPhotos(date) ? openTakePhoto({ date }) : showInfo(...NOT_TO_THE_FUTURE))}
      />
      {picker}
      <LoadingOverlay inProgress={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
