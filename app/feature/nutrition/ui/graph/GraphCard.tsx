import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { colorCode } from '../../series';
import { getLableCount, getXAxisLabelsByDays } from '../../windows';

export const MARKER = { textSize: 12, color: colorCode.otherColor, borderColor: colorCode.otherColor };

/** The days of a window, with half a day's room at both ends. */
export const toFrame = (startDate: string) => ({
  x: [-1, getLableCount(startDate)] as const,
  labels: getXAxisLabelsByDays(startDate),
});

/** A graph under its title. */
export const GraphCard = ({ title, text = '', children }: { title: string; text?: string; children: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.header}>
      <Label role="heading" fontWeight="bold" style={styles.title}>
        {title}
      </Label>
      <Label style={styles.text}>{text}</Label>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { paddingTop: 16 },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', paddingHorizontal: 16 },
  title: { fontSize: 15, lineHeight: 20, color: colors.dark },
  text: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
