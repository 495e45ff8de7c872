/*
 * Draws the menu of a client: picture and name on top, then sections of rows, then the footer.
 * Small hooks build the summary and the business section from the store, useMenu supplies shared
 * parts and the row builder, and the screen puts them in order. On opening it asks for the
 * location, the group settings and the client's totals, while the sections are built from what the
 * store holds at the time. Rows that do not apply stay in the list with hide set.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { fAQclientLink } from '@/core/config';
import { getGroupSettings } from '@/feature/branding/actions';
import { getLocation } from '@/feature/location/actions';
import { openLocation } from '@/feature/location/selectors';
import { BusinessCard } from '@/feature/location/ui/BusinessCard';
import { openPaymentInfo } from '@/feature/payment/actions';
import { isPaymentEnabled } from '@/feature/payment/selectors';
import { getCardIcon } from '@/feature/payment/ui/cardImages';
import { openViewProductScreen } from '@/feature/products/actions';
import { getClientSummary } from '@/feature/profile/actions';
import { EditProfileImage } from '@/feature/profile/ui/EditProfileImage';
import { ProfileName } from '@/feature/profile/ui/ProfileName';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION, EVENT_FROM } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import { os } from '@/platform/os';
import { SettingsSectionList, type SettingsSection } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { moreMenu as texts, paymentInfo } from '@/ui/texts/moreMenu';
import { profile } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { MenuFooter } from './MenuFooter';
import { moreImages as images } from './moreImages';
import { useMenu } from './useMenu';

const { title: titles } = texts;

function Person() {
  const id = useAppSelector(User.openAccountId);
  // Inside this component the name hides the imported profile texts.
  const profile = useAppSelector(User.profile);
  return (
    <View style={styles.person}>
      <EditProfileImage id={id} profileIconUrl={profile.profileIconUrl} editMode />
      <ProfileName name={User.userName(profile)} />
    </View>
  );
}

/**
 * Builds a row that shows a number and has no press action. The title is also its id, so two
 * totals need different titles. A count of 12 reads "12"; 0 and a missing count both read "Not
 * yet".
 */
const total = (id: string, icon: typeof images.totalCardio, count = 0) => ({
  id,
  name: id,
  icon,
  value: count ? String(count) : 'Not yet',
  renderValueOnly: true,
});

const { activityText } = profile;

function useSummary(): SettingsSection {
  // Undefined while the store has no totals for the open account, which makes both rows read "Not
  // yet".
  const counted = useAppSelector((state) => state.user.clientSummary[User.openAccountId(state)]);
  return {
    title: titles.summary,
    data: [
      total(activityText.totalWorkout, images.totalWorkout, counted?.workoutsTotal),
      total(activityText.totalCardio, images.totalCardio, counted?.cardioTotal),
    ],
  };
}

/**
 * A location without a type counts as physical, so the section is titled as the client's location.
 * Any other type puts the business name in capitals as the title, and hides the section when there
 * is no Facebook, Twitter or Instagram entry to show.
 */
function useBusiness(): SettingsSection {
  const { type = 'physical', name = '' } = useAppSelector(openLocation);
  const social = useAppSelector((state) => User.own.groupSettings(state).socialMedia) ?? {};
  const isPhysical = type === texts.locationType.physical;
  return {
    title: isPhysical ? titles.myLocation : name.toUpperCase(),
    hide: !isPhysical && !social.facebook && !social.twitter && !social.instagram,
    data: [{ id: 'business', name }],
    // The card is drawn in place of the usual row, so the single entry in data is there to have it
    // drawn once.
    renderItem: () => <BusinessCard {...social} />,
  };
}

/** A client's own corner of the app. */
export default function MoreScreen() {
  const dispatch = useDispatch();
  const id = useAppSelector(User.openAccountId);
  const card = useAppSelector((state) => state.paymentInfo.card);
  const hasPayments = useAppSelector(isPaymentEnabled);
  const { permission, addons } = useAppSelector(User.own.groupSettings);
  const { row, settings, customizations, guideVideo, support, questions } = useMenu();
  const summary = useSummary();
  const business = useBusiness();
  // Only the totals take the id, but a change of the open account asks for all three again.
  useEffect(() => {
    dispatch(getLocation());
    dispatch(getGroupSettings());
    dispatch(getClientSummary(id));
  }, [dispatch, id]);

  const openDetails = () => {
    dispatch(navigateTo('ClientProfile', { transition: { type: 'slideHorizontal' } }));
    dispatch(qdUsageThrowEvent(EVENT_ACTION.DIALOG_PROFILE_OPEN, { from: EVENT_FROM.SETTINGS }));
  };
  const cardIcon = getCardIcon(card.brand);
  // With a saved card the row shows its last digits and the picture of its brand, which keeps its
  // own colours. A brand without a picture falls back to the menu's own image, tinted as usual.
  // When last4 is missing, trimEnd drops the space left at the end.
  const payment = {
    id: 'payment',
    name: card.cardID ? `${paymentInfo.cardSecurePlaceHolder} ${card.last4 ?? ''}`.trimEnd() : paymentInfo.title,
    icon: (card.cardID && cardIcon) || images.payment,
    withoutTintColor: Boolean(card.cardID && cardIcon),
    hide: !hasPayments,
    onPress: () => dispatch(openPaymentInfo()),
  };
  // HealthKit exists on Apple's systems alone, so the row needs iOS as well as the add-on of the
  // group.
  const hasHealthStore = os === 'ios' && (addons?.healthKit?.enabled ?? false);
  const sections: SettingsSection[] = [
    summary,
    business,
    {
      title: titles.myAccount,
      data: [
        { id: 'profile', name: texts.myProfile, icon: images.myProfile, onPress: openDetails },
        payment,
        row(texts.purchases, images.myPurchases, openViewProductScreen(), { hide: !hasPayments }),
      ],
    },
    {
      title: titles.connect,
      data: [
        row(texts.appleWatch, images.appleWatch, navigateTo('HealthKit'), { hide: !hasHealthStore }),
        row(texts.facebook, images.facebook, navigateTo('FacebookApp')),
        row(texts.fitbit, images.fitbit, navigateTo('FitbitApp')),
        row(texts.myFitnessPal, images.myFitness, navigateTo('MfpApp')),
        row(texts.withings, images.withings, navigateTo('NokiaHealthMate')),
        row(texts.preferredDataSource, images.source, navigateTo('PreferredDataSource')),
      ],
    },
    settings(navigateTo('SettingsAndNotificationsClient')),
    customizations,
    {
      title: titles.support,
      data: [guideVideo, { ...support, hide: !permission?.enableClientSupport }, questions(fAQclientLink)],
    },
  ];
  return (
    <View style={styles.page}>
      <SettingsSectionList data={sections} ListHeaderComponent={<Person />} ListFooterComponent={<MenuFooter />} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  person: { alignItems: 'center', gap: 12, paddingTop: 12 },
});
