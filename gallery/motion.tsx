import { useState } from 'react';
import { View } from 'react-native';
import { BottomFloatingContainer } from '@/ui/components/BottomFloatingContainer';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { MeasureView, TextMeasurer } from '@/ui/components/measure';
import { AnimatedVisibility, fade, scale, slideUp, zoom } from '@/ui/components/motion/AnimatedVisibility';
import { FadeView } from '@/ui/components/motion/FadeView';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { ScrollView } from '@/ui/components/scrolling';
import { TextLinkButton } from '@/ui/components/TextLinkButton';

const builders = { fade, scale, zoom, slideUp };
const BOX = { height: 110, backgroundColor: 'gainsboro' } as const;
const LONG = 'A text that takes more than one line when it is shown on a page as narrow as that of a phone';

export default function Motion() {
  const [isShown, setShown] = useState(true);
  const [pulls, setPulls] = useState(0);
  const [sizes, setSizes] = useState<Record<string, object>>({});
  const measure = (name: string) => (size: object) => setSizes((old) => ({ ...old, [name]: size }));
  return (
    <>
      <TextLinkButton text={isShown ? 'Hide' : 'Show'} onPress={() => setShown(!isShown)} />
      <View style={{ flexDirection: 'row', gap: 16, height: 24 }}>
        {Object.entries(builders).map(([name, builder]) => (
          <AnimatedVisibility key={name} visible={isShown} duration={1000} styleBuilder={builder}>
            <Label>{name}</Label>
          </AnimatedVisibility>
        ))}
        <FadeView visible={isShown}>
          <Label>FadeView</Label>
        </FadeView>
      </View>
      <View style={{ height: 160 }}>
        <RefreshIndicator refreshing={isShown} refreshingUp={isShown} refreshingDown={isShown}>
          <View style={{ flex: 1, backgroundColor: 'gainsboro' }} />
        </RefreshIndicator>
      </View>
      <ScrollView
        style={BOX}
        refreshControl={<ThemedRefreshControl refreshing={pulls % 2 === 1} onRefresh={() => setPulls(pulls + 1)} />}
      >
        <Label style={{ height: 300 }}>{`Pulled ${pulls} times`}</Label>
      </ScrollView>
      {Object.values(Type).map((type) => (
        <View key={type} style={BOX}>
          <Label>Below the overlay</Label>
          <LoadingOverlay inProgress={isShown} type={type} />
        </View>
      ))}
      <View style={BOX}>
        <BottomFloatingContainer>
          <PrimaryButton text="START" buttonStyle={{ height: 48 }} />
        </BottomFloatingContainer>
      </View>
      <MeasureView onMeasure={measure('view')}>
        <Label>{LONG}</Label>
      </MeasureView>
      <TextMeasurer text={LONG} onMeasure={measure('text')} />
      <Label>{JSON.stringify(sizes)}</Label>
    </>
  );
}
