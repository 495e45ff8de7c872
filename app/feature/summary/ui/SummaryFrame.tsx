import { useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { sharing } from '@/platform/sharing';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { colors } from '@/ui/theme/colors';
import { SocialShare } from './SocialShare';
import { SummaryHeader } from './SummaryHeader';

interface Props {
  /** All that was to be seen has been: now it can be shared. */
  isShown: boolean;
  showCloseIcon: boolean;
  /** Its animation may lie under the header. */
  shadow?: boolean;
  close: () => void;
  onShare: () => void;
  /** Draws the summary, which stands still while it is shared. */
  children: (isSharing: boolean) => ReactNode;
}

/** Holds a summary. To be shared it shrinks, and the ways to share it appear below. */
export function SummaryFrame({ isShown, showCloseIcon, shadow = false, close, onShare, children }: Props) {
  const { height } = useWindowDimensions();
  const content = useRef<View>(null);
  const progress = useAnimatedValue(0);
  const [picture, setPicture] = useState<string>();
  const isSharing = picture !== undefined;

  const share = async () => {
    if (!content.current) return;
    setPicture(await sharing.capture(content.current));
    timing(progress, 1, 300).start();
    onShare();
  };
  const stop = () =>
    timing(progress, 0, 300).start(({ finished }) => {
      if (finished) setPicture(undefined);
    });
  const between = (from: number, to: number) => progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <View style={styles.page}>
      {isSharing && (
        <Animated.View style={[styles.layer, { opacity: progress }]}>
          <SummaryHeader showCloseIcon close={stop} />
          <SocialShare uri={picture} />
        </Animated.View>
      )}
      <Animated.View
        style={[
          styles.content,
          isSharing && styles.untouchable,
          { transform: [{ translateY: between(0, -height / 10) }, { scale: between(1, 0.7) }] },
        ]}
      >
        <View ref={content} collapsable={false} style={[styles.picture, isSharing && styles.rounded]}>
          {children(isSharing)}
        </View>
      </Animated.View>
      <SummaryHeader
        shadow={shadow}
        showCloseIcon={showCloseIcon && !isSharing}
        showShareIcon={isShown && !isSharing}
        close={close}
        // A picture that cannot be made leaves the summary as it is.
        share={() => void share().catch(() => undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.summary.shareOverlay },
  content: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  picture: { flex: 1, alignItems: 'center', backgroundColor: colors.white },
  rounded: { borderRadius: 10, overflow: 'hidden' },
});
