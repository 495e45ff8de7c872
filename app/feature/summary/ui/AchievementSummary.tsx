import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasNativeDriver } from '@/platform/animation';
import { useAnimatedValue } from '@/ui/components/animate';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import type { SummaryModel } from '../model';
import { summaryLayout } from './layout';
import { SummaryBestStats } from './SummaryBestStats';
import { SummaryCircle, SummaryNumber } from './SummaryCircle';
import { SummaryFrame } from './SummaryFrame';
import { SummaryTitle } from './SummaryTexts';

const { BACKGROUND_HEIGHT, HEADER_HEIGHT, RATIO } = summaryLayout;
/** Over which the circle shrinks and gives way. */
const DISTANCE = BACKGROUND_HEIGHT * (1 - RATIO) - HEADER_HEIGHT;

export interface SummaryScreenProps {
  model: SummaryModel & { summaryType: NonNullable<SummaryModel['summaryType']> };
  close: () => void;
  onShare: () => void;
}

/** Something special: a milestone, a personal best, a goal, a streak. */
export function AchievementSummary({ model, close, onShare }: SummaryScreenProps) {
  const { mode, summaryType, title, subtitle, milestone = 0, brokenRecords = [] } = model;
  const [step, setStep] = useState({ title: false, close: false, end: false });
  const reach = (name: keyof typeof step) => () => setStep((reached) => ({ ...reached, [name]: true }));
  const { bottom } = useSafeAreaInsets();
  const position = useAnimatedValue(0);
  const scroll = Animated.event([{ nativeEvent: { contentOffset: { y: position } } }], {
    useNativeDriver: hasNativeDriver,
  });
  const translateY = position.interpolate({
    inputRange: [0, DISTANCE],
    outputRange: [0, -DISTANCE],
    extrapolate: 'clamp',
  });
  return (
    <SummaryFrame
      isShown={step.end}
      showCloseIcon={step.close}
      shadow={mode !== 'cardio' && mode !== 'workout'}
      close={close}
      onShare={onShare}
    >
      {(isSharing) => (
        <>
          <Animated.ScrollView
            bounces={false}
            scrollEnabled={!isSharing}
            scrollEventThrottle={16}
            onScroll={scroll}
            style={styles.texts}
            contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
          >
            <SummaryTitle visible={step.title} title={title} subtitle={subtitle} onEndAnimation={reach('close')} />
            <AnimatedVisibility
              visible={step.end && brokenRecords.length > 0}
              duration={800}
              styleBuilder={fade}
              style={styles.records}
            >
              <SummaryBestStats brokenRecords={brokenRecords} />
            </AnimatedVisibility>
          </Animated.ScrollView>
          <Animated.View style={[styles.circle, { transform: [{ translateY }] }]}>
            <View>
              <SummaryCircle
                mode={mode}
                summaryType={summaryType}
                scroll={{ position, distance: DISTANCE }}
                onCircleAnimated={reach('title')}
                onAnimationFinish={reach('end')}
              >
                {milestone > 0 && (
                  <SummaryNumber number={milestone} mode={mode} summaryType={summaryType} visible={step.end} />
                )}
              </SummaryCircle>
            </View>
          </Animated.View>
        </>
      )}
    </SummaryFrame>
  );
}

const styles = StyleSheet.create({
  texts: { alignSelf: 'stretch', flex: 1 },
  content: { alignItems: 'center', paddingTop: BACKGROUND_HEIGHT },
  records: { alignSelf: 'stretch' },
  circle: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
