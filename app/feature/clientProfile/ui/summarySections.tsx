import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMessageStatusType } from '@/feature/profile/fields';
import type { UserProfile } from '@/feature/profile/model';
import { getTagsDetail } from '@/feature/userTags/model';
import { userTagIcons } from '@/feature/userTags/ui/tagIcons';
import { ListSection } from '@/ui/components/list/ListSection';
import { useNow } from '@/ui/components/useNow';
import { formatDateTime } from '@/ui/format/dateHelper';
import { profile as texts } from '@/ui/texts/profile';
import type { ClientSummary } from '@/feature/summary/model';
import { connectedAppImages, profileImages } from './profileImages';
import { ProfileSummaryRow, type RowAction } from './ProfileSummaryRow';

interface SectionProps {
  title: string;
  action?: RowAction | undefined;
  children: ReactNode;
}

const Section = ({ title, action, children }: SectionProps) => (
  <View style={styles.section}>
    <ListSection title={title} action={action} topSeparator={false} />
    {children}
  </View>
);

const { activityText, messageStatus, signInStatus } = texts;
const useTime = (date?: string | null) => useNow((now) => formatDateTime(date, now, true, true));
const countOf = (count?: number) => (count ? String(count) : 'Not yet');

interface ActivityProps {
  profile: UserProfile;
  /** Undefined until it has come. */
  summary: ClientSummary | undefined;
}

/** What the client did, and when. */
export function ClientActivitySection({ profile, summary }: ActivityProps) {
  const values = {
    totalWorkout: summary && countOf(summary.workoutsTotal),
    totalCardio: summary && countOf(summary.cardioTotal),
    lastSignIn: useTime(profile.latestSignedIn),
    latestMsg: useTime(profile.latestMessageDate),
    latestResponse: useTime(profile.latestResponseDate),
  };
  return (
    <Section title="ACTIVITY">
      {(Object.keys(values) as (keyof typeof values)[]).map((name) => (
        <ProfileSummaryRow key={name} icon={profileImages[name]} title={activityText[name]} value={values[name]} />
      ))}
    </Section>
  );
}

interface AssignmentProps {
  /** Both are empty when they are unknown. */
  location: string;
  trainer: string;
  action: RowAction | undefined;
}

export const AssignedToSection = ({ location, trainer, action }: AssignmentProps) => (
  <Section title={texts.assignTo} action={action}>
    {location !== '' && <ProfileSummaryRow icon={profileImages.location} title={location} />}
    {trainer !== '' && <ProfileSummaryRow icon={profileImages.trainer} title={trainer} />}
  </Section>
);

export const ClientTagsSection = ({ tags, onEdit }: { tags: UserProfile['tags']; onEdit: () => void }) => (
  <Section title={texts.tags} action={{ text: texts.edit, onPress: onEdit }}>
    {getTagsDetail(tags ?? {}).map(({ key, title, icon }) => (
      <ProfileSummaryRow key={key} icon={userTagIcons[icon]} title={title} isTinted={false} />
    ))}
  </Section>
);

export function ClientPermissionSection({ settings = {} }: Pick<UserProfile, 'settings'>) {
  const { enableSignin = false, enableMessage = false } = settings;
  const messaging = getMessageStatusType(enableSignin, enableMessage);
  return (
    <Section title="CLIENT PERMISSION">
      <ProfileSummaryRow
        icon={profileImages[enableSignin ? 'withSignIn' : 'noSignIn']}
        title={signInStatus[enableSignin ? 'enable' : 'disable']}
        isTinted={false}
      />
      <ProfileSummaryRow icon={profileImages[messaging]} title={messageStatus[messaging]} isTinted={false} />
    </Section>
  );
}

interface AppsProps {
  apps: { name: string; image: keyof typeof connectedAppImages; isConnected: boolean; onAsk: () => void }[];
}

export const ConnectedAppsSection = ({ apps }: AppsProps) => (
  <Section title={texts.connectedApps}>
    {apps.map(({ name, image, isConnected, onAsk }) => (
      <ProfileSummaryRow
        key={name}
        icon={connectedAppImages[image]}
        title={name}
        value={isConnected ? 'Connected' : undefined}
        action={isConnected ? undefined : { text: 'Ask to Connect', onPress: onAsk }}
      />
    ))}
  </Section>
);

const styles = StyleSheet.create({ section: { marginBottom: 24 } });
