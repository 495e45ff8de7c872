/*
 * Offers three video qualities and saves a pick at once through useOwnSettings. The mark follows
 * the settings read there, so no row is marked while the setting is missing.
 */
import type { ScreenProps } from '@/navigation/model';
import { Choices, SettingsPage } from './SettingsPage';
import { useOwnSettings } from './useOwnSettings';

/**
 * The numbers are what is saved, so renumbering would change the meaning of settings saved before.
 */
const qualities = [
  { name: 'Always HD', value: 1 },
  { name: 'HD on Wi-Fi', value: 2 },
  { name: 'Always fastest', value: 3 },
] as const;

export default function VideoQuality({ params: { title = 'Video Quality' } }: ScreenProps<'VideoQuality'>) {
  const { settings, save } = useOwnSettings();
  return (
    <SettingsPage title={title}>
      <Choices
        choices={qualities}
        isChosen={(quality) => quality === settings.mobileVideoQuality}
        onChoose={(quality) => save({ mobileVideoQuality: quality })}
      />
    </SettingsPage>
  );
}
