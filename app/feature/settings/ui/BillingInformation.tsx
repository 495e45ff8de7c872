import { SettingsPage } from './SettingsPage';

/** Billing has no page on the web yet. */
export default function BillingInformation() {
  return <SettingsPage title="" />;
}
