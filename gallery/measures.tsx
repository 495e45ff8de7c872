import { useState } from 'react';
import { View } from 'react-native';
import { AnimatedEditNavbar } from '@/feature/calendar/ui/item/AnimatedEditNavbar';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { MeasureInput } from '@/ui/components/measures/MeasureInput';
import { MeasureValueRow } from '@/ui/components/measures/MeasureValueRow';
import { ThickDivider } from '@/ui/components/measures/ThickDivider';
import { SideToggleButton } from '@/ui/components/SideToggleButton';
import { TrackPanel } from '@/ui/components/TrackPanel';
import { scheduledImages } from '@/ui/media/statusIcons';

export default function Measures() {
  const [message, setMessage] = useState('Nothing yet');
  const [side, setSide] = useState<'left' | 'right'>('left');
  const [waist, setWaist] = useState('82.5');
  const say = (text: string) => () => setMessage(text);
  const items = (
    <AnimatedEditNavbar
      showEdit
      numberOfComments={2}
      openGraph={say('Graph')}
      openComment={say('Comments')}
      openMenu={say('Menu')}
      onEdit={say('Edit')}
    />
  );
  return (
    <>
      <Label>{message}</Label>
      <Header {...buildHeaderProps({ headerTitle: 'Today', headerLeft: <CloseButton />, headerRight: items })} />
      <View role="tablist" style={{ flexDirection: 'row' }}>
        <SideToggleButton id="left" text="Left Side" selected={side === 'left'} onPress={setSide} />
        <SideToggleButton id="right" text="Right Side" selected={side === 'right'} onPress={setSide} />
      </View>
      <View>
        <MeasureInput title="Waist" value={waist} unit="cm" onChangeText={setWaist} />
        <ListDivider />
        <MeasureInput title="Hips" value="1000" unit="cm" valid={false} />
        <ThickDivider />
        <MeasureValueRow title="Body Weight" value="72.5" unit="kg" disableGraphs={false} handlePress={say('Graph')} />
        <ListDivider />
        <MeasureValueRow title="Lean Mass" value="61" unit="kg" />
      </View>
      <View style={{ height: 480 }}>
        <TrackPanel title="Body Stats" image={scheduledImages.bodyStats} onTrack={say('Track')} />
      </View>
    </>
  );
}
