import { useState } from 'react';
import { View } from 'react-native';
import { useShowGuide } from '@/feature/guides/guideEvents';
import { GUIDE_GRAPH, GUIDE_TIMELINE_SWIPE_ITEM, GUIDE_WORKOUT_TRACKER, type GuideName } from '@/feature/guides/model';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { MeasureView, type MeasuredLayout } from '@/ui/components/measure';

const names: GuideName[] = [GUIDE_GRAPH, GUIDE_TIMELINE_SWIPE_ITEM, GUIDE_WORKOUT_TRACKER];

export default function Guides() {
  const showGuide = useShowGuide();
  const [spot, setSpot] = useState<MeasuredLayout>();
  return (
    <>
      {names.map((name) => (
        <PrimaryButton
          key={name}
          text={name}
          onPress={() =>
            showGuide({
              name,
              config: { triggerLayout: spot && { ...spot, x: spot.pageX, y: spot.pageY }, wait: true },
            })
          }
        />
      ))}
      <View style={{ height: 460 }} />
      <MeasureView onMeasure={setSpot} style={{ alignSelf: 'flex-end', width: 60, backgroundColor: 'silver' }}>
        <Label>Spot</Label>
      </MeasureView>
    </>
  );
}
