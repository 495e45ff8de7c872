import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { offersPublicProfile } from '@/feature/settings/trainerMenu';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION, EVENT_FROM } from '@/lifecycle/usageModel';
import { openProfileVideo } from '@/feature/trainerVideos/actions';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { SettingsSectionList } from '@/ui/components/settingsList/SettingsSectionList';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { trainerProfile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';

const images = imageTable({
  basicDetails: require('./images/basicDetails.png'),
  certifications: require('./images/certifications.png'),
  servicesOffered: require('./images/servicesOffered.png'),
  whyTrainVideo: require('./images/whyTrainVideo.png'),
});

/** What a trainer tells others of themselves. */
export default function MyProfile() {
  const dispatch = useDispatch();
  const isPublic = useAppSelector(offersPublicProfile);
  const openDetails = () => {
    dispatch(navigateTo('ClientProfile', { transition: { type: 'slideHorizontal' } }));
    dispatch(qdUsageThrowEvent(EVENT_ACTION.DIALOG_PROFILE_OPEN, { from: EVENT_FROM.SETTINGS }));
  };
  const row = (id: keyof typeof images, onPress: () => unknown, hide = false) => ({
    id,
    name: texts[id],
    icon: images[id],
    onPress,
    hide,
  });
  const data = [
    row('basicDetails', openDetails),
    row('certifications', () => dispatch(navigateTo('Certifications'))),
    row('servicesOffered', () => dispatch(navigateTo('ServicesOffered')), !isPublic),
    row('whyTrainVideo', () => dispatch(openProfileVideo()), !isPublic),
  ];
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: moreMenu.myProfile, headerLeft: <BackButton /> })} />
      <SettingsSectionList data={[{ title: texts.sectionTitle, extraPadding: true, data }]} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
