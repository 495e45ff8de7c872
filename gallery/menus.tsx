import { useState } from 'react';
import { Image, View } from 'react-native';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownMenu } from '@/navigation/bar/HeaderDropDownMenu';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { Label } from '@/ui/components/Label';

const boxes = [{ data: [{ text: 'Active' }, { text: 'Archived' }] }];
const more = [
  { title: 'Recent', data: [{ text: '1 minute', icon: navbarImages.timer }, { text: '2 minutes' }] },
  { data: [{ text: 'Start stopwatch', icon: navbarImages.timer }] },
];

export default function Menus() {
  const [message, setMessage] = useState('Nothing yet');
  return (
    <>
      <View style={{ margin: -16, marginBottom: 0 }}>
        <Header
          {...buildHeaderProps({
            headerTitle: (
              <HeaderDropDownTitle
                title="Active"
                subTitle="12 threads"
                data={boxes}
                alignCenter
                onPress={({ text }) => setMessage(text)}
              />
            ),
            headerRight: (
              <HeaderDropDownMenu label="Timer" data={more} onPress={({ text }) => setMessage(text)}>
                <Image source={navbarImages.timer} tintColor="white" style={{ width: 36, height: 36 }} />
              </HeaderDropDownMenu>
            ),
          })}
        />
      </View>
      <Label>{message}</Label>
    </>
  );
}
