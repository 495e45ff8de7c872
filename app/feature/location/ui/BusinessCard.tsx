import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { Pressable } from '@/platform/pressable';
import { navigateTo } from '@/navigation/actions';
import { Icon } from '@/platform/icon';
import { PlaceMap } from '@/platform/map';
import { Label } from '@/ui/components/Label';
import { ListRightArrow } from '@/ui/components/list/ListParts';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { useToday } from '@/ui/components/useToday';
import { makePhoneCall, openFacebook, openInstagram, openMap, openTwitter } from '@/ui/openers';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { todayText } from '../model';
import { openLocation } from '../selectors';
import { locationImages as images } from './locationImages';

interface SocialProfiles {
  facebook?: string;
  twitter?: string;
  instagram?: string;
}

const SPAN = 0.012;

interface SocialProps {
  label: string;
  icon: ImageSourcePropType;
  openSocial: () => void;
}

function SocialButton({ label, icon, openSocial }: SocialProps) {
  const { color } = useTheme().buttons.link.text;
  return (
    <Touchable aria-label={label} hitSlop={4} onPress={openSocial} style={styles.social}>
      <Icon source={icon} color={color} style={styles.socialIcon} />
    </Touchable>
  );
}

/** Where the client's trainer is to be found: on the map, and on the web. */
export function BusinessCard({ facebook = '', twitter = '', instagram = '' }: SocialProfiles) {
  const dispatch = useDispatch();
  const { color } = useTheme().buttons.link.text;
  const location = useAppSelector(openLocation);
  const { type = 'physical', name = '', lat = 0, lng = 0, phoneNumber = '' } = location;
  const isPhysical = type === moreMenu.locationType.physical;
  const hasPoint = Boolean(lat && lng);
  const hours = todayText(location, useToday());
  const hasDetails = hasPoint || phoneNumber !== '' || hours !== '';
  return (
    <View style={styles.card}>
      {isPhysical && hasPoint && (
        <Pressable role="button" aria-label="Open in maps" onPress={() => void openMap(lat, lng, name)}>
          <PlaceMap
            label={`Map of ${name}`}
            latitude={lat}
            longitude={lng}
            latitudeDelta={SPAN}
            longitudeDelta={SPAN}
            marker={images.icLocationpin}
            markerColor={color}
            isStill
            style={styles.map}
          />
        </Pressable>
      )}
      <View style={styles.column}>
        {isPhysical && (
          <View style={styles.texts}>
            <Pressable
              role={hasDetails ? 'button' : undefined}
              disabled={!hasDetails}
              onPress={() => dispatch(navigateTo('Location'))}
              style={styles.place}
            >
              <View style={[styles.texts, styles.nameAndHours]}>
                {name !== '' && <Label style={styles.name}>{name}</Label>}
                {hours !== '' && <Label style={styles.hours}>{hours}</Label>}
              </View>
              {hasDetails && <ListRightArrow />}
            </Pressable>
            {phoneNumber !== '' && (
              <Touchable onPress={() => void makePhoneCall(phoneNumber)} style={styles.call}>
                <Label style={[styles.phone, { color }]}>{phoneNumber}</Label>
              </Touchable>
            )}
          </View>
        )}
        {Boolean(facebook || twitter || instagram) && (
          <View>
            {!isPhysical && <Label style={styles.follow}>{moreMenu.onlineTypeDefaultText}</Label>}
            <View style={styles.socials}>
              {facebook !== '' && (
                <SocialButton
                  label="Facebook"
                  icon={images.icFacebook}
                  openSocial={() => void openFacebook(facebook)}
                />
              )}
              {twitter !== '' && (
                <SocialButton label="Twitter" icon={images.icTwitter} openSocial={() => void openTwitter(twitter)} />
              )}
              {instagram !== '' && (
                <SocialButton
                  label="Instagram"
                  icon={images.icInstagram}
                  openSocial={() => void openInstagram(instagram)}
                />
              )}
            </View>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', marginBottom: 12, backgroundColor: colors.white },
  map: { width: 132, minHeight: 132 },
  column: { flex: 1, justifyContent: 'center', gap: 12, padding: 16 },
  place: { alignSelf: 'stretch', minHeight: FINGER, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { alignItems: 'flex-start', gap: 4 },
  nameAndHours: { flex: 1 },
  name: { fontSize: 16, lineHeight: 22, color: colors.dark },
  hours: { fontSize: 12, lineHeight: 16, color: colors.gray },
  call: { minHeight: FINGER, justifyContent: 'center' },
  phone: { fontSize: 14, lineHeight: 19 },
  follow: { marginBottom: 12, fontSize: 14, color: colors.gray },
  socials: { flexDirection: 'row', gap: 12 },
  social: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.dashboardBg,
  },
  socialIcon: { width: 20, height: 20 },
});
