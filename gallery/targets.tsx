import { useState } from 'react';
import { IntervalPicker, SetPicker, TextTarget } from '@/feature/cardio/ui/target/pickers';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';

export default function Targets() {
  const [open, setOpen] = useState('');
  const [applied, setApplied] = useState('Nothing yet');
  const picker = (name: string) => ({
    visible: open === name,
    onClose: () => setOpen(''),
    onApply: (value: object) => {
      setApplied(JSON.stringify(value));
      setOpen('');
    },
  });
  return (
    <>
      <Label>{applied}</Label>
      {['Sets', 'Rounds', 'Interval', 'Rest', 'Target'].map((name) => (
        <PrimaryButton key={name} text={name} onPress={() => setOpen(name)} />
      ))}
      <SetPicker {...picker('Sets')} />
      <SetPicker {...picker('Rounds')} type="round" value={1} />
      <IntervalPicker {...picker('Interval')} />
      <IntervalPicker {...picker('Rest')} rest />
      <TextTarget {...picker('Target')} text="12" instructions="Reps, weight or tempo" />
    </>
  );
}
