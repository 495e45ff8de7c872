import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { CachedImage } from '@/ui/media/CachedImage';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { closePhoto } from '../../actions';
import { POSES } from '../../model';
import { photoListOf, photoSetsOf } from '../../selectors';

interface Props {
  /** The day on which it opens, or one photo's id. */
  date: string;
  id: number;
  userID: number;
}

/** The photos of a day. */
export function GalleryView({ date, id, userID }: Props) {
  const dispatch = useDispatch();
  const sets = useAppSelector((state) => photoSetsOf(state, userID, false));
  const set = sets.find((one) => POSES.some((pose) => one[pose] === id)) ?? sets.find((one) => one.date === date);
  const { inProgress } = useAppSelector((state) => photoListOf(state, userID));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: set?.fullDate ?? '',
          headerLeft: <CloseButton onPress={() => dispatch(closePhoto())} />,
        })}
      />
      {POSES.map((pose) => (
        <CachedImage key={pose} source={set?.sources[pose]} resizeMode="contain" style={styles.photo} />
      ))}
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.black }, photo: { flex: 1 } });
