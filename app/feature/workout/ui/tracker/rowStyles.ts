import { StyleSheet } from 'react-native';
import { colors } from '@/ui/theme/colors';

/** Of the exercises and rests of the form. */
export const rowStyles = StyleSheet.create({
  head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  texts: { flex: 1 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  target: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
});
