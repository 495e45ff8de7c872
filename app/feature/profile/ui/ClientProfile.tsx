import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { EditProfileImage } from './EditProfileImage';
import { ProfileDetailsList } from './ProfileDetailsList';
import { ProfileName } from './ProfileName';

/** The user's own details. Who sees them as a trainer changes the picture here, too. */
export default function ClientProfile() {
  const dispatch = useDispatch();
  const id = useAppSelector(User.openAccountId);
  const profile = useAppSelector((state) => User.profile(state));
  const { unitBodystat, unitDistance, unitWeight } = useAppSelector(User.settings);
  const isTrainer = useAppSelector(User.isTrainer);
  const edit = () => dispatch(navigateTo('EditProfile', { transition: { type: 'none' } }));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerLeft: <BackButton />,
          headerRight: <PrimaryText text={texts.edit} onPress={edit} />,
        })}
      />
      <ScrollView keyboardDismissMode="on-drag">
        {isTrainer && (
          <View style={styles.person}>
            <EditProfileImage id={id} profileIconUrl={profile.profileIconUrl} editMode />
            <ProfileName name={User.userName(profile)} />
          </View>
        )}
        <ListDivider />
        <ProfileDetailsList
          profile={profile}
          units={{ unitBodystats: unitBodystat, unitDistance, unitWeight }}
          isTrainerProfile={isTrainer}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  person: { alignItems: 'center', gap: 20, paddingTop: 20, backgroundColor: colors.white },
});
