import { useState } from 'react';
import { View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { NullScreen, type NullScreenType } from '@/ui/components/nullscreen/NullScreen';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { nullScreen } from '@/ui/texts/nullScreens';

const kinds: NullScreenType[] = [
  'connection',
  ...(Object.keys(nullScreen) as NullScreenType[]).filter((kind) => kind !== 'connection'),
];
const sizes = ['large', 'medium', 'small'] as const;

export default function EmptyPages() {
  const [kind, setKind] = useState<NullScreenType>('connection');
  const [size, setSize] = useState<(typeof sizes)[number]>('large');
  return (
    <>
      <View style={{ flexDirection: 'row', justifyContent: 'space-around' }}>
        <PickerModal data={kinds.map((value) => ({ value, label: value }))} defaultValue={kind} onSave={setKind}>
          <Label>{kind}</Label>
        </PickerModal>
        <PickerModal
          touchable={false}
          data={sizes.map((value) => ({ value, label: value }))}
          defaultValue={size}
          onSave={setSize}
          unit={{ singular: 'of all', plural: 'of three' }}
        >
          <TextLinkButton text={size} />
        </PickerModal>
      </View>
      <View style={{ height: 400 }}>
        <NullScreen type={kind} size={size} onRetry={() => setKind('connection')} />
      </View>
      <View style={{ height: 240 }}>
        <TextNullScreen type="clientListFilter" />
      </View>
    </>
  );
}
