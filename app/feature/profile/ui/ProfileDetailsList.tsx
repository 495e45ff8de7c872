import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import type { UserUnits } from '@/core/units';
import { DetailItem, DetailLabel, DetailPairRow, Size } from '@/ui/components/detail/details';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { useNow } from '@/ui/components/useNow';
import { useToday } from '@/ui/components/useToday';
import { formateBirthDate } from '@/ui/format/dateHelper';
import type { Today } from '@/ui/format/day';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import {
  capitalizeFirstLetter,
  formatActivityLevel,
  formatAddedDate,
  formatCalendarVisibility,
  formatDisplaySex,
  formatSetupDate,
  formatUserUnits,
  getAge,
  getHeight,
  getProfileUnits,
} from '../fields';
import type { UserProfile } from '../model';
import { formatTimezone } from '../timezones';

interface Props {
  profile: UserProfile;
  /** The viewer's. The height is in them. */
  units: Partial<Pick<UserUnits, 'unitBodystats' | 'unitDistance' | 'unitWeight'>>;
  /** A trainer views the own profile. */
  isTrainerProfile?: boolean;
  /** A trainer views a client. */
  isTrainer?: boolean;
}

interface Row {
  title: string;
  text?: string | null | undefined;
  type?: 'hyperLink';
  /** Stands at the right of the first. */
  second?: { title: string; text: string };
  /** Takes the lines that it needs. */
  isLong?: boolean;
}

function toRows({ profile, units, isTrainerProfile, isTrainer }: Props, today: Today, joined: string): Row[] {
  const { birthDate, setup, settings } = profile;
  const isClientView = isTrainer && !isTrainerProfile;
  const only = (isShown: unknown, ...rows: Row[]) => (isShown ? rows : []);
  return [
    { title: texts.email, text: profile.email, type: 'hyperLink' },
    { title: texts.phoneNumber, text: profile.phone, type: 'hyperLink' },
    { title: texts.skype, text: profile.skypeID },
    ...only(
      !isTrainerProfile,
      {
        title: texts.birthDate,
        text: formateBirthDate(birthDate),
        second: { title: texts.age, text: String(getAge(birthDate, today) || '') },
      },
      { title: texts.height, text: profile.height ? getHeight(profile.height, units.unitBodystats) : '' },
    ),
    { title: texts.sex, text: formatDisplaySex(profile.sex) },
    ...only(!isTrainerProfile, { title: texts.activity, text: formatActivityLevel(profile.activeLevel) }),
    { title: texts.country, text: profile.country },
    ...only(profile.province, { title: texts.province, text: profile.province }),
    { title: texts.city, text: profile.city },
    ...only(
      isClientView,
      { title: texts.joinedDate, text: joined },
      { title: texts.setupDate, text: formatSetupDate(setup?.setupDate, today) },
    ),
    {
      title: texts.units,
      text: formatUserUnits(isClientView ? settings?.units : getProfileUnits(units)),
      isLong: true,
    },
    ...only(isClientView && settings?.fmsType, { title: texts.fms, text: capitalizeFirstLetter(settings?.fmsType) }),
    { title: texts.timezone, text: formatTimezone(profile.timezone), isLong: true },
    ...only(isClientView, {
      title: texts.calendarVisibility,
      text: formatCalendarVisibility(settings?.trainingPlanVisibleDay),
      isLong: true,
    }),
    ...only(isTrainerProfile, { title: texts.aboutYourself, text: profile.trainerBiography, isLong: true }),
  ];
}

/** What is known about a person, to be read. */
export function ProfileDetailsList(props: Props) {
  const today = useToday();
  const joined = useNow((now) => formatAddedDate(props.profile.setup?.joinedDate, now));
  return toRows(props, today, joined).map(({ title, text, type, second, isLong }) => (
    <Fragment key={title}>
      {isLong ? (
        <DetailItem size={Size.Unbounded}>
          <DetailLabel>{title}</DetailLabel>
          <Label style={styles.text}>{text}</Label>
        </DetailItem>
      ) : (
        <DetailPairRow
          title={title}
          item={text ?? ''}
          type={type}
          secondTitle={second?.title}
          secondItem={second?.text}
        />
      )}
      <ListDivider offset={16} />
    </Fragment>
  ));
}

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 22, color: colors.dark } });
