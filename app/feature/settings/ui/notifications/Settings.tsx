import type { ScreenProps } from '@/navigation/model';
import { notificationKinds } from '@/ui/texts/moreMenu';
import { channelOf, channels, toChannel } from '../../model';
import { Choices, SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';

const titles: Partial<Record<string, string>> = notificationKinds;

/** How one kind of notification reaches the user. */
export default function Settings({ params: { type, title } }: ScreenProps<'Settings'>) {
  const { settings, save } = useOwnSettings();
  return (
    <SettingsPage title={title ?? titles[type] ?? 'Notifications'}>
      <Choices
        choices={channels}
        isChosen={(channel) => channel === channelOf(settings, type)}
        onChoose={(channel) => save(toChannel(type, channel))}
      />
    </SettingsPage>
  );
}
