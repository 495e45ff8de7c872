import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { showInfo } from '@/base/alerts/actions';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { isItem } from '@/feature/calendar/model';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { navbarImages } from '@/navigation/bar/barImages';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { scheduledImages } from '@/ui/media/statusIcons';
import { useAppSelector } from '@/ui/store';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { closePhoto, deletePhoto, loadPhotosAround, openTakePhoto } from '../actions';
import { isAllowedToAddPhotos, NOT_TO_THE_FUTURE, REMINDER } from '../model';
import { photoListOf, photoUploadOf } from '../selectors';
import { GalleryView } from './gallery/GalleryView';

/** One day: its photos, or what asks for some. */
export default function PhotoDialog({ params: { id, type, date: openedDate, userID } }: ScreenProps<'PhotoDialog'>) {
  // A reminder may be moved while it is on the screen, out of the loaded days, too.
  const movedTo = useAppSelector(({ calendar }) =>
    type === REMINDER ? calendar.data.find(({ items }) => items.some(isItem(id, REMINDER)))?.date : undefined,
  );
  const [date, setDate] = useState(openedDate);
  if (movedTo && movedTo !== date) setDate(movedTo);
  const { photos, failed } = useAppSelector((state) => photoListOf(state, userID));
  const hasPhotos = photos.some((photo) => photo.date === date);
  const upload = useAppSelector((state) => photoUploadOf(state, date));
  const [earlierUpload] = useState(upload);
  const isSent = upload !== earlierUpload && upload?.progress === 100 && !upload.active;
  // Once the gallery shows it stays, whatever is deleted there.
  const [isGallery, setGallery] = useState(type !== REMINDER);
  if (!isGallery && (hasPhotos || isSent)) setGallery(true);
  if (!isGallery) return <Reminder id={id} date={date} />;
  if (photos.length === 0 && failed) return <MissingPhotos id={id} date={date} isGone={failed === 'gone'} />;
  // A photo may have the same number as the reminder.
  return <GalleryView date={date} id={type === REMINDER ? 0 : id} userID={userID} />;
}

function MissingPhotos({ id, date, isGone }: { id: number; date: string; isGone: boolean }) {
  const dispatch = useDispatch();
  const today = useToday();
  const close = () => dispatch(closePhoto());
  useBackButton(close);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: date && getDayLabel(date, today),
          headerLeft: <CloseButton onPress={close} />,
        })}
      />
      {isGone ? (
        <NullScreen type="deletedEntry" />
      ) : (
        <NullScreen type="connection" onRetry={() => dispatch(loadPhotosAround(date, id))} />
      )}
    </View>
  );
}

function Reminder({ id, date }: { id: number; date: string }) {
  const dispatch = useDispatch();
  const today = useToday();
  const close = () => dispatch(closePhoto());
  useBackButton(close);
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: REMINDER },
    onDelete: () => dispatch(deletePhoto(id, REMINDER)),
  });
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(date, today),
          headerLeft: <CloseButton onPress={close} />,
          headerRight: <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />,
        })}
      />
      <TrackPanel
        title={texts.scheduledTitle}
        trackText={texts.addPhotos}
        image={scheduledImages.photos}
        onTrack={() => dispatch(isAllowedToAddPhotos(date) ? openTakePhoto(date) : showInfo(...NOT_TO_THE_FUTURE))}
      />
      {picker}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
