import { useState } from 'react';
import { View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { Label } from '@/ui/components/Label';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { NoInternetBar } from '@/ui/components/overlay/NoInternetBar';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { buildActionSheet, type ActionSheetOption } from '@/ui/components/sheet/actionSheet';
import { BottomModal } from '@/ui/components/sheet/BottomModal';
import { connectButtonSheet } from '@/ui/components/sheet/buttonSheet';
import { SliderModal } from '@/ui/components/sheet/SliderModal';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { buttonIcons } from '@/ui/media/buttonIcons';

export default connectButtonSheet(({ showButtonSheet }) => {
  const showActionSheet = useActionSheet();
  const [message, setMessage] = useState('Nothing chosen yet');
  const [open, setOpen] = useState<'sheet' | 'slider' | null>(null);
  const close = () => setOpen(null);
  const choose = (name: string) => () => setMessage(`${name} chosen`);
  const options: ActionSheetOption[] = [
    { option: 'Move To Another Day', action: choose('Move') },
    { option: 'Rename', disable: true },
    { option: 'Delete', action: choose('Delete') },
    { option: 'Cancel', action: choose('Cancel') },
  ];
  const actions: Record<string, () => void> = {
    'Action sheet': buildActionSheet(options, showActionSheet),
    'Action sheet with a title': buildActionSheet(options.slice(0, 3), showActionSheet, 'Monday’s workout'),
    'Button sheet': () =>
      showButtonSheet([
        { text: 'Track', type: 'primary', onPress: choose('Track') },
        { text: 'Schedule', type: 'secondary', onPress: choose('Schedule') },
        {
          text: 'Schedule for all clients of this group',
          type: 'secondary',
          icon: buttonIcons.calendar,
          onPress: choose('Schedule for all'),
        },
      ]),
    'Bottom modal': () => setOpen('sheet'),
    'Slider modal': () => setOpen('slider'),
    Prompt: () =>
      alertPrompt.prompt('New name', 'Clients see it.', (text) => setMessage(`Named ${text}`), { placeholder: 'Name' }),
    'App alert': () =>
      alertPrompt.alert('Stop the download?', null, [
        { text: 'Go on', style: 'cancel' },
        { text: 'Stop', style: 'destructive', onPress: choose('Stop') },
      ]),
    'Long alert': () =>
      alertPrompt.alert(
        'Leave this workout and lose what you have entered?',
        'Nothing of it can be brought back. '.repeat(40),
        ['Keep going', 'Save what there is and finish it later', 'Leave'].map((text) => ({ text })),
      ),
    'Long options': buildActionSheet(
      [{ option: 'Move this and all workouts that follow to another day of the week' }, { option: 'Cancel' }],
      showActionSheet,
    ),
    Discard: () => commonAlerts.showDiscardAlert(choose('Discard')),
    'Unable to save': commonAlerts.unableToSaveAlert,
    'Long message': () => showAlert('Unable to save', 'The service says why at great length. '.repeat(40)),
    'Message without title': () => showAlert('', 'Please check your internet connection'),
    'Three buttons': () =>
      showAlert(
        'Rate us',
        'Do you like it?',
        ['Yes', 'Later', 'No'].map((text) => ({ text })),
      ),
    Saved: InfoBlock.showSavedBlock,
    Sent: InfoBlock.showSentBlock,
    'Mic off': InfoBlock.showMicOffBlock,
    Calendar: () => InfoBlock.showCalendarBlock('Added to 3 days'),
  };
  return (
    <View style={{ paddingTop: 32, gap: 16 }}>
      <NoInternetBar connectivityInfo={false} />
      <Label>{message}</Label>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 24 }}>
        {Object.entries(actions).map(([name, run]) => (
          <TextLinkButton key={name} text={name} onPress={run} />
        ))}
      </View>
      <BottomModal visible={open === 'sheet'} onSave={close} onCancel={close}>
        <Label style={{ padding: 16 }}>Any content</Label>
      </BottomModal>
      <SliderModal
        visible={open === 'slider'}
        value={30}
        title="Progress"
        onCancel={close}
        onSave={(value) => {
          setMessage(`${value}%`);
          close();
        }}
      />
    </View>
  );
});
