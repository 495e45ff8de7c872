import type { ScreenProps } from '@/navigation/model';
import { channelOf, channels, toChannel } from '../../model';
import { Choices, SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';

const TITLES: Partial<Record<string, string>> = {
  newMessage: 'New Private Messages',
  trainerUpdates: 'Trainers Updates',
  paymentEvent: 'Payment Events',
  comment: 'New Comments',
};

/** How one kind of notification reaches the user. */
export default function Settings({ params: { type, title } }: ScreenProps<'Settings'>) {
  const { settings, save } = useOwnSettings();
  return (
    <SettingsPage title={title ?? TITLES[type] ?? 'Notifications'}>
      <Choices
        choices={channels}
        isChosen={(channel) => channel === channelOf(settings, type)}
        onChoose={(channel) => save(toChannel(type, channel))}
      />
    </SettingsPage>
  );
}
