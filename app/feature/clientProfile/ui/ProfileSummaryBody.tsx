import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { callOnSkype } from '@/feature/connectApps/skype';
import { getLocationById } from '@/feature/location/actions';
import { openPmThreadById } from '@/feature/messenger/actions';
import { statusTitle } from '@/feature/profile/fields';
import { EditProfileImage } from '@/feature/profile/ui/EditProfileImage';
import { ProfileName } from '@/feature/profile/ui/ProfileName';
import { openUserTag } from '@/feature/userTags/actions';
import { ScrollView } from '@/ui/components/scrolling';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { makePhoneCall } from '@/ui/openers';
import { useAppSelector } from '@/ui/store';
import { profile as texts } from '@/ui/texts/profile';
import { openAssignTo, openClientActivation } from '@/feature/clientAdmin/actions';
import { getConnectableApps, getResendOptions, type Client } from '../profileMenus';
import { ClientStatusSection } from './ClientStatusSection';
import { ProfileContactButtons } from './ProfileContactButtons';
import {
  AssignedToSection,
  ClientActivitySection,
  ClientPermissionSection,
  ClientTagsSection,
  ConnectedAppsSection,
} from './summarySections';

const isInactive = (status = ''): status is keyof typeof statusTitle => status in statusTitle;

/** Who the client is, how to reach them, and how they are doing. */
export function ProfileSummaryBody({ client }: { client: Client }) {
  const { id, profile } = client;
  const { status, locationID, phone, skypeID, trainerName } = profile;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const canManage = useAppSelector(User.allowManagclient) === true;
  const isManager = useAppSelector(User.hasPrivilegeManager);
  const hasHealthKit = useAppSelector((state) => User.own.groupSettings(state).addons?.healthKit?.enabled === true);
  const summary = useAppSelector((state) => state.user.clientSummary[id]);
  const location = useAppSelector((state) => (locationID ? User.getLocationName(state, locationID) : ''));

  const loadLocation = useEffectEvent(() => {
    if (locationID) dispatch(getLocationById(id, locationID));
  });
  useEffect(() => loadLocation(), []);

  return (
    <ScrollView>
      <View style={styles.picture}>
        <EditProfileImage editMode id={id} profileIconUrl={profile.profileIconUrl ?? null} />
      </View>
      <ProfileName name={User.userName(profile)} />
      {status === 'active' && (
        <ProfileContactButtons
          canCall={Boolean(phone)}
          canSkype={Boolean(skypeID)}
          onMessage={() => dispatch(openPmThreadById(id))}
          onCall={() => void makePhoneCall(phone ?? '', 'Invalid Phone Number')}
          onSkype={() => void callOnSkype(skypeID ?? '')}
          onResend={buildActionSheet(getResendOptions(client, dispatch), showSheet, texts.moreMenu.emailTitle)}
        />
      )}
      {isInactive(status) && (
        <ClientStatusSection
          status={status}
          canManage={canManage}
          onActivate={() => dispatch(openClientActivation(id))}
        />
      )}
      <ClientActivitySection profile={profile} summary={summary} />
      <AssignedToSection
        location={location}
        trainer={trainerName ?? ''}
        action={isManager ? { text: texts.reassign, onPress: () => dispatch(openAssignTo(id)) } : undefined}
      />
      <ClientTagsSection tags={profile.tags} onEdit={() => dispatch(openUserTag(id))} />
      <ClientPermissionSection settings={profile.settings} />
      <ConnectedAppsSection apps={getConnectableApps(client, hasHealthKit, dispatch)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: 'center', marginTop: 24, marginBottom: 12 } });
