import { useState } from 'react';
import { View } from 'react-native';
import { RecipientPicker } from '@/feature/clientPicker/ui/RecipientPicker';
import { PrimaryButton } from '@/ui/components/Button';

const people = ['Anna-Maria Lee Smith', 'Bo Ek', 'Cy Li'].map((name, id) => {
  const [firstName = '', ...lastName] = name.split(' ');
  return { id, firstName, lastName: lastName.join(' ') };
});
const trainer = people.slice(1, 2);

export default function Recipients() {
  const [show, setShow] = useState(true);
  const [chosen, setChosen] = useState(people);
  return (
    <View style={{ marginHorizontal: -16, gap: 16 }}>
      <View style={{ height: 300 }}>
        <RecipientPicker show={show} selectedClients={chosen} onChange={setChosen} />
      </View>
      <PrimaryButton text={show ? 'Hide' : 'Show'} onPress={() => setShow(!show)} />
      <View style={{ height: 80 }}>
        <RecipientPicker show selectedClients={trainer} onChange={setChosen} isFixed />
      </View>
    </View>
  );
}
