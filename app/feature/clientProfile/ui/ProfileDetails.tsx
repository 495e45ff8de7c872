import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { units } from '@/base/settings/units';
import { ProfileDetailsList } from '@/feature/profile/ui/ProfileDetailsList';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { PrimaryText } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';

const NOTHING = {};

/** What is known about the client, and the way to change it. */
export function ProfileDetails({ id, mode }: ProfileTabProps) {
  const dispatch = useDispatch();
  const profile = useAppSelector((state) => User.profileById(state, id) ?? NOTHING);
  const ownUnits = useAppSelector(units);
  const edit = () => dispatch(navigateTo('EditProfile', { clientId: id, transition: { type: 'none' } }));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerLeft: <LeaveProfile mode={mode} />,
          headerRight: <PrimaryText text={texts.pDetailsEditBtnTxt} onPress={edit} />,
        })}
      />
      <ScrollView>
        <ListDivider />
        <ProfileDetailsList isTrainer profile={profile} units={ownUnits} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
