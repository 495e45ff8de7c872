import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { useClientID } from '@/navigation/useClientID';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { photos as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { loadMoreGalleryItems, refreshPhotoGallery, takePhoto } from '../actions';
import { busyPhotos, POSES } from '../model';
import { photoListOf, photoSetsOf, unsentDaysOf } from '../selectors';
import { PhotoListNullScreen } from './list/PhotoListNullScreen';
import { PhotoRow } from './list/PhotoRow';
import { UnsentDay } from './list/UnsentDay';

/** All progress photos, one row a day. */
export default function PhotoList() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const sets = useAppSelector((state) => photoSetsOf(state, userID));
  const unsentDays = useAppSelector((state) => unsentDaysOf(state, userID));
  const { isComplete } = useAppSelector((state) => photoListOf(state, userID));
  const { loading, failed } = usePages(busyPhotos(userID));
  const isLoadingFirst = sets.length === 0 && !isComplete && !failed;
  const take = () => dispatch(takePhoto({ userID, date: getCurrentDate() }));
  const refresh = () => dispatch(refreshPhotoGallery(userID));
  useEffect(() => void dispatch(refreshPhotoGallery(userID)), [dispatch, userID]);
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: 'Photos',
          headerLeft: <CloseButton />,
          headerRight: (
            <NavbarItem
              icon={require('./images/icCamera.png')}
              label="Take photos"
              disableInteraction={isLoadingFirst}
              onPress={take}
            />
          ),
        })}
      />
      {unsentDays.map((date) => (
        <UnsentDay key={date} date={date} />
      ))}
      {sets.length > 0 && (
        <View style={styles.titles}>
          {POSES.map((pose) => (
            <Label key={pose} fontWeight="medium" style={styles.title}>
              {texts.dialog[pose]}
            </Label>
          ))}
        </View>
      )}
      {isLoadingFirst ? (
        // Below the header: who does not want to wait can close the page.
        <View style={styles.page}>
          <LoadingOverlay inProgress overlayColor={colors.transparent} />
        </View>
      ) : (
        <PagedRows
          rows={sets}
          keyOf={({ date }) => date}
          Row={PhotoRow}
          Separator={ListDivider}
          empty={<PhotoListNullScreen onAdd={take} />}
          isComplete={isComplete}
          loading={loading}
          failed={failed}
          onRefresh={refresh}
          onExtend={() => dispatch(loadMoreGalleryItems(userID))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  titles: {
    flexDirection: 'row',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.listSeparatorColor,
  },
  title: { flex: 1, fontSize: 13, textAlign: 'center', color: colors.gray },
});
