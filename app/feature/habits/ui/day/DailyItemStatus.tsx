import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { AnimationPlayer } from '@/platform/animationPlayer';
import { Label } from '@/ui/components/Label';
import { processingAnimations } from '@/ui/media/processingAnimations';
import { dailyItemStatus } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { HABIT_TYPES } from '../../library';
import { habitDailyItemImages } from './dailyItemImages';

interface Props {
  type: string;
  title: string;
  tracked: boolean;
}

function findImage(type: string, tracked: boolean): ImageSourcePropType | undefined {
  const scheduled = type === HABIT_TYPES.customHabit ? 'scheduled' : type;
  return (habitDailyItemImages as Partial<Record<string, ImageSourcePropType>>)[tracked ? 'tracked' : scheduled];
}

/** What is to be done on a day, and whether it is. Checked off before one's eyes, it is celebrated once. */
export function DailyItemStatus({ type, title, tracked }: Props) {
  const [shown, setShown] = useState({ tracked, isCelebrating: false });
  if (shown.tracked !== tracked) setShown({ tracked, isCelebrating: tracked });
  const image = findImage(type, tracked);
  return (
    <View style={styles.block}>
      <View style={styles.picture}>
        {shown.isCelebrating ? (
          <AnimationPlayer
            source={processingAnimations.completed}
            loop={false}
            onEnd={() => setShown({ tracked, isCelebrating: false })}
            style={styles.animation}
          />
        ) : (
          image !== undefined && <Image source={image} />
        )}
      </View>
      <Label role="heading" fontWeight="medium" style={styles.title}>
        {title}
      </Label>
      <Label style={styles.status}>{tracked ? dailyItemStatus.completed : dailyItemStatus.scheduled}</Label>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  picture: { minHeight: 135, justifyContent: 'center', marginBottom: 16 },
  animation: { width: 135, height: 135 },
  title: { fontSize: 26, lineHeight: 34, textAlign: 'center', color: colors.dark },
  status: { marginTop: 4, fontSize: 21, lineHeight: 28, textAlign: 'center', color: colors.gray3 },
});
