import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { NumberLabel } from '@/ui/components/texts';
import { CachedImage } from '@/ui/media/CachedImage';
import { buildSource } from '@/ui/media/thumbnail';
import { workoutInterval as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { prepareTimeForRender } from '@/ui/format/seconds';
import { type IntervalRow } from '../../player';
import { iconOf } from './intervalImages';

/** Milliseconds in which an interval must stand before the one after it is announced. */
const CALM = 800;

/** What follows the interval. It goes out while the slides move. */
export function NextInterval({ rows, index }: { rows: readonly IntervalRow[]; index: number }) {
  const [shownIndex, showIndex] = useState(index);
  useEffect(() => {
    const calm = setTimeout(() => showIndex(index), CALM);
    return () => clearTimeout(calm);
  }, [index]);
  const next = rows.find(({ skipRest }, i) => i > shownIndex && !skipRest)?.def;
  const icon = next && iconOf(next);
  return (
    <View style={styles.area}>
      {index < rows.length - 1 && <Label style={styles.upNext}>{texts.comingNext}</Label>}
      <AnimatedVisibility visible={shownIndex === index} duration={200} styleBuilder={fade} style={styles.row}>
        {next && (
          <>
            <View style={styles.half}>
              {icon ? (
                <View style={[styles.picture, styles.drawn]}>
                  <Image source={icon} style={styles.icon} />
                </View>
              ) : (
                <CachedImage {...buildSource(next.media ?? {})} style={styles.picture} />
              )}
            </View>
            <View style={styles.half}>
              <Label numberOfLines={2} style={styles.name}>
                {next.name}
              </Label>
              {Boolean(next.intervalTime) && (
                <NumberLabel style={styles.time}>{prepareTimeForRender(next.intervalTime ?? 0)}</NumberLabel>
              )}
            </View>
          </>
        )}
      </AnimatedVisibility>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.workoutIntervalDivider,
    backgroundColor: colors.white,
  },
  upNext: { paddingTop: 6, fontSize: 14, textAlign: 'right', color: colors.orange1 },
  row: { flex: 1, flexDirection: 'row', gap: 16, paddingTop: 6, paddingBottom: 12 },
  half: { flex: 1, justifyContent: 'center' },
  picture: { height: '100%', maxHeight: 96, maxWidth: '100%', aspectRatio: 16 / 9, borderRadius: 8, opacity: 0.5 },
  drawn: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.topBarBackgroundColor },
  icon: { width: 42, height: 42, resizeMode: 'contain' },
  name: { fontSize: 16, color: colors.infoText },
  time: { fontSize: 21, color: colors.grayAluminium },
});
