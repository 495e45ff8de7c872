import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

/** Of the height, from the top and from the bottom. */
const UPPER = 0.15;
const LOWER = 0.23;
/** So far the line in the middle goes beyond the upper one, in points. */
const BEYOND = 20;
const TEXT_HEIGHT = 26;

interface Props {
  /** "Front", "Side" or "Back" */
  side?: string | undefined;
  visible: boolean;
}

/** Lines to stand by: who does so each time can compare the photos. */
export function PoseGuideOverlay({ side = '', visible }: Props) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const pose = side.toLowerCase();
  const upper = UPPER * height;
  const lower = LOWER * height;
  const start = Math.max(upper - BEYOND, 0);
  return (
    <View style={styles.cover} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {visible && width > 0 && height > 0 && (
        <>
          <View style={[styles.line, styles.across, { top: upper }]} />
          <View style={[styles.line, styles.across, { bottom: lower }]} />
          <View style={[styles.line, { left: width / 2, top: start, bottom: lower, width: HAIRLINE }]} />
          <Label style={[styles.text, styles.middle]}>{pose === 'front' ? 'Nose' : 'Center of head'}</Label>
          <Label style={[styles.text, { left: 20, top: upper - TEXT_HEIGHT }]}>
            {pose === 'back' ? 'Ears' : 'Eyes'}
          </Label>
          <Label style={[styles.text, { left: 20, bottom: lower }]}>Hip</Label>
        </>
      )}
      {side !== '' && <Label style={[styles.text, styles.side]}>{side}</Label>}
    </View>
  );
}

const HAIRLINE = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  line: { position: 'absolute', backgroundColor: colors.white },
  across: { left: 0, right: 0, height: HAIRLINE },
  text: {
    position: 'absolute',
    fontSize: 20,
    lineHeight: TEXT_HEIGHT,
    color: colors.white,
    textShadowColor: colors.black,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  middle: { top: 20, left: 0, right: 0, textAlign: 'center' },
  /** The palette's orange for dark grounds. */
  side: { top: 20, left: 20, color: colors.yellow2 },
});
