import { useState } from 'react';
import { View } from 'react-native';
import { bannerImages } from '@/ui/components/banner/Banner';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ItemValue, ListDivider, ListRightArrow, ListTitle } from '@/ui/components/list/ListParts';
import { ListSection, Size as SectionSize } from '@/ui/components/list/ListSection';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { SelectableItem } from '@/ui/components/list/SelectableItem';

const LONG = 'A text that is longer than one line of the phone has room for';
const choices = ['Metric', 'Imperial', LONG];
const ignore = () => {};

export default function Lists() {
  const [chosen, setChosen] = useState(choices[0]);
  return (
    <View style={{ marginHorizontal: -16 }}>
      <ListSection title="Units" />
      {choices.map((choice) => (
        <SelectableItem key={choice} text={choice} selected={choice === chosen} onPress={() => setChosen(choice)} />
      ))}
      <ListDivider />
      <ListSection
        title="Notifications"
        subtext="A line above the title"
        text="3 of 5"
        icon={bannerImages.sleep}
        action={{ text: 'EDIT', onPress: ignore }}
        footer="A line below the title"
      />
      {Object.values(Size).map((size) => (
        <View key={size}>
          <ListTouchable onPress={ignore}>
            <ListItem size={size}>
              <View style={{ flexDirection: 'row', alignItems: 'center' }}>
                <View style={{ flexGrow: 1, marginRight: 12 }}>
                  <ListTitle>{size}</ListTitle>
                </View>
                <ItemValue text={size === 'large' ? LONG : 'Value'} />
                <ListRightArrow />
              </View>
            </ListItem>
          </ListTouchable>
          <ListDivider offset={16} />
        </View>
      ))}
      <SelectableItem text="Long value" secondaryText={LONG} selected />
      <SelectableItem text="With an icon" icon={bannerImages.warning} secondaryText="7" selected />
      <ListSection />
      {Object.values(SectionSize).map((size) => (
        <ListSection key={size} title={size} text="Text" size={size} />
      ))}
      <ListSection title={LONG} text="3 of 5" action={{ text: 'EDIT', onPress: ignore }} />
      <ListSection title={LONG} text={LONG} size="small" />
    </View>
  );
}
