import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { findKnownGroupIcon } from '@/feature/userGroups/groupIcons';
import { navigateTo } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { FirstLoad } from '@/ui/components/loading/FirstLoad';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { useAppSelector } from '@/ui/store';
import { getGroupNotification, getUserGroups } from '../../actions';
import { BUSY_GROUPS } from '../../model';
import { SettingsPage } from '../SettingsPage';

/** The user's groups, each with how much of it notifies the user. */
export default function GroupNotifications({ params }: ScreenProps<'GroupNotifications'>) {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const groups = useAppSelector((state) => state.userProfile.userGroups);
  const title = params.title ?? 'Group Notifications';
  const isLoading = useIsBusy(BUSY_GROUPS);
  const load = () => dispatch(getUserGroups({ userid, req: { view: 'all', start: 0, count: 10 } }));
  const onOpen = useEffectEvent(load);
  useEffect(() => void onOpen(), [userid]);
  const open = (threadID: number) => {
    dispatch(getGroupNotification({ threadId: threadID }));
    dispatch(navigateTo('GroupNotificationSettings', { threadID }));
  };
  if (!groups?.length)
    return (
      <SettingsPage isWhole title={title}>
        <FirstLoad isLoaded={groups !== undefined} isLoading={isLoading} onRetry={load}>
          <TextNullScreen type="groupNotification" />
        </FirstLoad>
      </SettingsPage>
    );
  return (
    <SettingsPage title={title}>
      <View>
        <ListDivider />
        {groups.map(({ id, name, icon, threadID }) => (
          <View key={id}>
            <SettingsListItem
              title={name}
              icon={findKnownGroupIcon(icon)}
              withoutTintColor
              onPress={() => open(threadID)}
            />
            <ListDivider offset={60} />
          </View>
        ))}
      </View>
    </SettingsPage>
  );
}
