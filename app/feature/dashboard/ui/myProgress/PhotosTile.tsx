import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useToday } from '@/ui/components/useToday';
import { enumerateDaysBetweenDates, formattedDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { PhotoThumbnail } from '@/feature/photos/ui/PhotoThumbnail';
import { busyTile } from '../../model';
import { tileLinks } from '../../tileLinks';
import { TileFrame, type TileSize } from './TileFrame';

/** Older photos tell nothing of today. */
const MOST_DAYS = 90;
/** Narrower ones hold small, square photos. */
const WIDE_TILE = 240;
const NO_PHOTOS = [undefined, undefined, undefined];

/** Front, side and back of the newest photo day. */
export function PhotosTile({ size }: { size: TileSize }) {
  const dispatch = useDispatch();
  const today = useToday();
  const { links } = useAppSelector((state) => state.clientDashboard.progress.photos);
  const isLoading = useIsBusy(busyTile('progressPhoto', useAppSelector(User.openAccountId)));
  const date = links?.lastRecordedDate;
  const isRecent = date !== undefined && enumerateDaysBetweenDates(date, today).length < MOST_DAYS;
  const ids = isRecent ? (links?.ids ?? NO_PHOTOS) : NO_PHOTOS;
  const { title, open } = tileLinks.progressPhoto;
  const isWide = size.width >= WIDE_TILE;
  return (
    <TileFrame
      size={size}
      title={title}
      date={isRecent ? formattedDate(date, today) : ''}
      isLoading={isLoading && !links}
      onPress={() => dispatch(open({}))}
    >
      <View style={[styles.photos, !isWide && styles.small]}>
        {ids.map((id, index) => (
          <View key={index} style={[styles.photo, isWide && styles.upright]}>
            {id !== undefined && <PhotoThumbnail id={id} style={styles.picture} />}
          </View>
        ))}
      </View>
    </TileFrame>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', gap: 8 },
  small: { maxWidth: 136 },
  photo: { flex: 1, aspectRatio: 1, borderRadius: 4, backgroundColor: colors.lightGray, overflow: 'hidden' },
  /** A square leaves out the legs, not the head. */
  picture: { width: '100%', aspectRatio: 3 / 4 },
  upright: { aspectRatio: 3 / 4 },
});
