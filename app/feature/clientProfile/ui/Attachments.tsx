import { StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { AttachmentList } from '@/feature/files/ui/AttachmentList';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { useAppSelector } from '@/ui/store';

export function Attachments({ id, mode }: ProfileTabProps) {
  const name = useAppSelector((state) => User.userName(User.profile(state, id)));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: name,
          headerTitleReplaceable: false,
          headerLeft: <LeaveProfile mode={mode} />,
        })}
      />
      <AttachmentList clientID={id} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
