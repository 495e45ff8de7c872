import { useState } from 'react';
import { View } from 'react-native';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListOptionButton, Type } from '@/ui/components/list/ListOptionButton';
import { Label } from '@/ui/components/Label';
import { FloatingAddButton } from '@/ui/components/menu/FloatingAddButton';
import { MenuOverlay } from '@/ui/components/menu/MenuOverlay';
import { PageIndicator } from '@/ui/components/pageIndicator/PageIndicator';
import { StarRating } from '@/ui/components/starRating/StarRating';
import { CircularProgress } from '@/ui/components/uploadProgress/CircularProgress';

export default function Widgets() {
  const [isOpen, setOpen] = useState(false);
  const [message, setMessage] = useState('Nothing yet');
  return (
    <>
      <Label>{message}</Label>
      <PageIndicator number={4} active={1} onTurn={(page) => setMessage(`Page ${page + 1}`)} />
      <StarRating onRatingCallback={(stars) => setMessage(`Rated ${stars}`)} />
      {[...Object.values(Type), '' as const].map((type) => (
        <ListItem key={type}>
          <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
            <Label>{type || 'none'}</Label>
            <ListOptionButton buttonType={type} progress={50} onPress={() => setMessage(`Pressed ${type}`)} />
          </View>
        </ListItem>
      ))}
      <View style={{ flexDirection: 'row', gap: 16, padding: 16, backgroundColor: 'silver' }}>
        {[0, 0.25, 0.8, 1].map((progress) => (
          <CircularProgress key={progress} progress={progress} large={progress > 0.5} />
        ))}
      </View>
      <View style={{ height: 240 }}>
        <Label>Behind the menu</Label>
        <MenuOverlay isButtonActivated={isOpen} closeMenu={() => setOpen(false)} />
        <FloatingAddButton isButtonActivated={isOpen} toggleMenu={() => setOpen(!isOpen)} />
      </View>
    </>
  );
}
