import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { userGetConsultation } from '@/feature/clientAdmin/actions';
import { MainTabBar } from '@/feature/home/ui/MainTabBar';
import { TabPage, TabPages } from '@/feature/home/ui/TabPage';
import { NotesPage } from '@/feature/notes/ui/NotesPage';
import { getClientSummary, getUserProfiles, updateUserProfile } from '@/feature/profile/actions';
import { OPEN_MODE } from '@/feature/profile/model';
import { setParams } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { useAppSelector } from '@/ui/store';
import { tabbedBar } from '@/ui/texts/dashboard';
import { colors } from '@/ui/theme/colors';
import { Attachments } from './Attachments';
import { Consultation } from './Consultation';
import type { ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';
import { ProfileDetails } from './ProfileDetails';
import { ProfileSummary } from './ProfileSummary';

interface ProfileTab {
  name: string;
  label: string;
  screen: ComponentType<ProfileTabProps & { isShown: boolean }>;
}
const Notes = (props: ProfileTabProps) => <NotesPage {...props} workoutID={null} />;

const profileTabRoutes: ProfileTab[] = [
  { name: 'Profile', label: tabbedBar.profileSummary, screen: ProfileSummary },
  { name: 'ProfileDetails', label: tabbedBar.profileDetails, screen: ProfileDetails },
  { name: 'Notes', label: 'Notes', screen: Notes },
  { name: 'Consultation', label: 'Consultation', screen: Consultation },
  { name: 'Attachments', label: 'Attachments', screen: Attachments },
];

/**
 * Loads the client when the page opens, also after a restart, and once there is a connection; what failed, with each
 * tab. What the app holds is loaded anew if it is old.
 */
function useLoadClient(id: number, tab: string | undefined) {
  const dispatch = useDispatch();
  const isHeld = useAppSelector((state) => User.profileById(state, id) !== undefined);
  const isOld = useAppSelector(({ userProfile }) => User.usersNeedDownloadProfile([id], userProfile).length > 0);
  const isOnline = useAppSelector((state) => state.connectivityState.connectivityInfo);
  useEffect(() => {
    if (isOnline) dispatch(getClientSummary(id));
  }, [dispatch, id, isOnline]);
  useEffect(() => {
    if (isOnline && !isHeld) dispatch(updateUserProfile(id));
  }, [dispatch, id, isOnline, isHeld, tab]);
  useEffect(() => {
    if (isOnline && isHeld && isOld) dispatch(getUserProfiles([id]));
  }, [dispatch, id, isOnline, isHeld, isOld]);
  const isFormHeld = useAppSelector(({ user }) => user.userConsulation[id] !== undefined);
  const loadForm = useEffectEvent(() => dispatch(userGetConsultation(id, isFormHeld)));
  // The client may have sent the form since the tab was first shown.
  useEffect(() => {
    if (tab === 'Consultation') loadForm();
  }, [id, tab]);
}

/** What a trainer sees of a client, without going into the client's account. */
export default function Profile({ params, routeKey }: ScreenProps<'Profile'>) {
  const { id, mode = OPEN_MODE.POP_UP, tab } = params;
  const dispatch = useDispatch();
  useLoadClient(id, tab);
  // Others ask the route which tab is open.
  const selected = Math.max(
    profileTabRoutes.findIndex(({ name }) => name === tab),
    0,
  );
  // A tab is drawn from its first visit on.
  const [visited, setVisited] = useState([selected]);
  if (!visited.includes(selected)) setVisited([...visited, selected]);
  return (
    <View style={styles.page}>
      <TabPages>
        {profileTabRoutes.map(
          ({ name, screen: Tab }, index) =>
            visited.includes(index) && (
              <TabPage key={name} isShown={index === selected}>
                <Tab id={id} mode={mode} isShown={index === selected} />
              </TabPage>
            ),
        )}
      </TabPages>
      <MainTabBar
        tabs={profileTabRoutes}
        selected={selected}
        onPress={(index) => dispatch(setParams(routeKey, { tab: profileTabRoutes[index]?.name }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
