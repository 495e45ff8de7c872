import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { findKnownGroupIcon } from '@/feature/userGroups/groupIcons';
import type { UserGroupRecord } from '@/feature/userGroups/model';
import { navigateTo } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { useAppSelector } from '@/ui/store';
import { getGroupNotification, getUserGroups } from '../../actions';
import { SettingsPage } from '../SettingsPage';

const NONE: UserGroupRecord[] = [];

/** The user's groups, each with how much of it notifies the user. */
export default function GroupNotifications({ params }: ScreenProps<'GroupNotifications'>) {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const groups = useAppSelector((state) => state.userProfile.userGroups ?? NONE);
  const title = params.title ?? 'Group Notifications';
  useEffect(
    () => void dispatch(getUserGroups({ userid, req: { view: 'all', start: 0, count: 10 } })),
    [dispatch, userid],
  );
  const open = (threadId: number) => {
    dispatch(getGroupNotification({ threadId }));
    dispatch(navigateTo('GroupNotificationSettings'));
  };
  if (groups.length === 0)
    return (
      <SettingsPage isWhole title={title}>
        <TextNullScreen type="groupNotification" />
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
