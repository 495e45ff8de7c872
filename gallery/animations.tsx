import { useState } from 'react';
import { View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import setup from '@/assets/animations/setup.json';
import completed from '@/assets/animations/summary/completed.json';
import fastestRun from '@/assets/animations/summary/fastestRun.json';
import goalHit from '@/assets/animations/summary/goalHit.json';
import goalWeight from '@/assets/animations/summary/goalWeight.json';
import heaviestWeight from '@/assets/animations/summary/heaviestWeight.json';
import longestRun from '@/assets/animations/summary/longestRun.json';
import milestone from '@/assets/animations/summary/milestone.json';
import personalBest from '@/assets/animations/summary/personalBest.json';
import workoutPersonalBest from '@/assets/animations/summary/workoutPersonalBest.json';
import { streakBadge } from '@/feature/summary/ui/streakBadge';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { TextButton } from '@/ui/components/TextButton';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { colors } from '@/ui/theme/colors';

const stretches = {
  waiting: [45, 60],
  ready: [120, 158],
  'icon comes': [180, 190],
  'icon goes': [210, 230],
  'he comes': [259, 295],
  'he goes': [295, 322],
  'she comes': [322, 360],
  'she goes': [361, 387],
  'bell comes': [410, 433],
  'bell goes': [433, 462],
  'letter comes': [478, 513],
  'letter goes': [513, 547],
} as const;

const summaries = {
  completed,
  personalBest,
  workoutPersonalBest,
  heaviestWeight,
  fastestRun,
  longestRun,
  goalWeight,
  goalHit,
  milestone,
};

const Choice = <Items extends object>(props: { of: Items; onChoose: (name: keyof Items & string) => void }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12 }}>
    {(Object.keys(props.of) as (keyof Items & string)[]).map((name) => (
      <TextButton key={name} text={name} textColor={colors.lightBlue} onPress={() => props.onChoose(name)} />
    ))}
  </View>
);

export default function Animations() {
  const [stretch, setStretch] = useState<keyof typeof stretches>('waiting');
  const [summary, setSummary] = useState<keyof typeof summaries>('completed');
  return (
    <>
      <Choice of={stretches} onChoose={setStretch} />
      <AnimationPlayer
        source={setup}
        segment={stretches[stretch]}
        loop={stretch === 'waiting'}
        style={{ width: 230, height: 244 }}
      />
      <Choice of={summaries} onChoose={setSummary} />
      <View style={{ backgroundColor: colors.lightBlue, alignItems: 'center' }}>
        <AnimationPlayer key={summary} source={summaries[summary]} loop={false} style={{ width: 320, height: 320 }} />
      </View>
      <View style={{ flexDirection: 'row', gap: 16, backgroundColor: colors.summary.innerCircle.habit }}>
        <SvgXml xml={streakBadge.front} width={96} height={99} />
        <SvgXml xml={streakBadge.back} width={96} height={99} />
        <AnimationPlayer source={processingAnimations.processing} style={{ width: 60, height: 60 }} />
        <AnimationPlayer source={processingAnimations.completed} style={{ width: 60, height: 60 }} />
      </View>
    </>
  );
}
