import { StyleSheet, View } from 'react-native';
import { TabPlaceholder } from '@/feature/home/ui/TabPlaceholder';
import { Header } from '@/navigation/bar/Header';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';

export const Attachments = ({ mode }: ProfileTabProps) => (
  <View style={styles.page}>
    <Header headerLeft={<LeaveProfile mode={mode} />} headerTitle="Attachments" />
    <TabPlaceholder type="attachment" title="Attachments" />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
