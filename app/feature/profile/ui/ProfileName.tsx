import { StyleSheet } from 'react-native';
import { CenteredText } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';

/** Below a person's picture. */
export const ProfileName = ({ name }: { name: string }) => (
  <CenteredText text={name} textStyles={styles.name} textWrapper={styles.wrapper} />
);

const styles = StyleSheet.create({
  name: { fontSize: 26, lineHeight: 34, fontWeight: 'bold', color: colors.dark },
  wrapper: { marginHorizontal: 16, marginBottom: 20 },
});
