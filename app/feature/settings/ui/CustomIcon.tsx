/*
 * Lets the user pick the icon of the app on the phone. The present icon is read when the page
 * opens, and after a pick the mark moves only when appIcon.change calls back.
 */
import { useEffect, useState } from 'react';
import * as WhiteLabel from '@/feature/branding/selectors';
import { appIcon } from '@/platform/appIcon';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { Choices, SettingsPage } from './SettingsPage';

/** Under which icon the phone shows the app: its own, or that of the business. */
export default function CustomIcon() {
  const business = useAppSelector((state) => String(state.user.groupID));
  const name = useAppSelector(WhiteLabel.getGroupName);
  // Null is also the value of the app's own icon, so that row is marked until the read answers,
  // and stays marked when it fails.
  const [shown, setShown] = useState<string | null>(null);
  useEffect(() => void appIcon.read().then(setShown, () => undefined), []);
  return (
    <SettingsPage title={moreMenu.customIcon}>
      <Choices
        choices={[
          { name, value: business, icon: appIcon.picture(business) },
          { name: 'Quellorand', value: null, icon: appIcon.picture(null) },
        ]}
        isChosen={(icon) => icon === shown}
        onChoose={(icon) => void appIcon.change(icon, () => setShown(icon))}
      />
    </SettingsPage>
  );
}
