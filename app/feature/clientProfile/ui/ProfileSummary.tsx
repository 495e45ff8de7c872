import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { openSession } from '@/base/session/actions';
import { changingClient } from '@/feature/clientAdmin/model';
import { selectListedClient } from '@/feature/clients/selectors';
import { OPEN_MODE } from '@/feature/profile/model';
import { EditProfileImage } from '@/feature/profile/ui/EditProfileImage';
import { ProfileName } from '@/feature/profile/ui/ProfileName';
import { navbarImages } from '@/navigation/bar/barImages';
import { Header } from '@/navigation/bar/Header';
import { NavbarButton, NavbarContainer, NavbarItem } from '@/navigation/bar/items';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { OPENING_ACCOUNT } from '@/base/session/model';
import { useAppSelector } from '@/ui/store';
import { getMoreOptions, type Client } from '../profileMenus';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';
import { ProfileSummaryBody } from './ProfileSummaryBody';

const NOTHING = {};

/** Until the profile is there: what the list knows. */
function ListedClient({ id }: { id: number }) {
  const listed = useAppSelector((state) => selectListedClient(state, id));
  if (!listed) return null;
  return (
    <View>
      <View style={styles.picture}>
        <EditProfileImage id={id} profileIconUrl={listed.profileIconUrl ?? null} />
      </View>
      <ProfileName name={User.userName(listed)} />
    </View>
  );
}

/** The first tab of a client's profile, with the way into the client's account. */
export function ProfileSummary({ id, mode }: ProfileTabProps) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const profile = useAppSelector((state) => User.profileById(state, id));
  const permission = useAppSelector((state) => User.own.groupSettings(state).permission ?? NOTHING);
  const isOpening = useIsBusy(OPENING_ACCOUNT);
  const isChanging = useIsBusy(changingClient(id));
  const inProgress = isOpening || isChanging;
  const client: Client = { id, profile: profile ?? NOTHING, permission };
  const isDeleted = profile?.status === 'deleted';
  const isDisabled = !profile || isDeleted || inProgress;
  const isInSession = mode === OPEN_MODE.SWITCH_INTO;
  return (
    <View style={styles.page}>
      <Header
        disabled={inProgress}
        headerLeft={<LeaveProfile mode={mode} disabled={inProgress} />}
        headerRight={
          <NavbarContainer>
            {profile?.status === 'active' && !isInSession && (
              <NavbarButton
                text="Open"
                icon={navbarImages.open}
                disabled={isDisabled}
                onPress={() => dispatch(openSession(id, 'switchInto'))}
              />
            )}
            <NavbarItem
              icon={navbarImages.more}
              label="More"
              disableInteraction={isDisabled}
              onPress={buildActionSheet(getMoreOptions(client, dispatch, showSheet), showSheet)}
            />
          </NavbarContainer>
        }
      />
      <View style={styles.page}>
        {!profile && <ListedClient id={id} />}
        {isDeleted && <NullScreen type="deletedEntry" />}
        {profile && !isDeleted && <ProfileSummaryBody client={client} />}
        <LoadingOverlay inProgress={!profile || inProgress} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { alignItems: 'center', marginTop: 24, marginBottom: 12 },
});
