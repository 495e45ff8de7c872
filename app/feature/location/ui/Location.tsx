import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { NavigationFocusEvents } from '@/navigation/NavigationFocusEvents';
import { Icon } from '@/platform/icon';
import { PlaceMap } from '@/platform/map';
import { Label } from '@/ui/components/Label';
import { isTablet } from '@/core/appState';
import { ListDivider } from '@/ui/components/list/ListParts';
import { useToday } from '@/ui/components/useToday';
import { makePhoneCall, openMap } from '@/ui/openers';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { hoursText, weekdayOf } from '../model';
import { openLocation } from '../selectors';
import { locationImages as images } from './locationImages';

interface RowProps {
  icon: ImageSourcePropType;
  onPress?: () => void;
  children: ReactNode;
}

const DetailRow = ({ icon, onPress, children }: RowProps) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} style={styles.row}>
    <Icon source={icon} color={colors.gray} style={styles.icon} />
    {children}
  </Pressable>
);

const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/** Where the business is, and when it is open. */
export default function Location() {
  const { name = '', lat = 0, lng = 0, address1 = '', phoneNumber = '', hours = [] } = useAppSelector(openLocation);
  const linkColor = useTheme().buttons.link.text.color;
  const weekday = weekdayOf(useToday());
  const { width } = useWindowDimensions();
  // A map that comes in with its page makes both stutter.
  const [isOpen, setOpen] = useState(false);
  const hasAddress = address1 !== '';
  const hasPhone = phoneNumber !== '';
  const hasPoint = Boolean(lat && lng);
  return (
    <View style={styles.page}>
      <NavigationFocusEvents onDidFocus={() => setOpen(true)} />
      <Header {...buildHeaderProps({ headerTitle: 'Location', headerLeft: <BackButton /> })} />
      <View style={styles.map}>
        {isOpen && hasPoint && (
          <PlaceMap
            label={`Map of ${name || 'the location'}`}
            latitude={lat}
            longitude={lng}
            latitudeDelta={0.015}
            longitudeDelta={0.0121}
            marker={images.icLocationpin}
            markerColor={linkColor}
          />
        )}
      </View>
      <View style={isTablet() && { paddingLeft: Math.ceil(width / 5) }}>
        {hasAddress && (
          <DetailRow icon={images.location} onPress={hasPoint ? () => void openMap(lat, lng, name) : undefined}>
            <Label style={styles.text}>{address1}</Label>
            {hasPoint && <Icon source={images.directions} color={linkColor} style={styles.icon} />}
          </DetailRow>
        )}
        {hasAddress && hasPhone && <ListDivider offset={TEXT_INSET} />}
        {hasPhone && (
          <DetailRow icon={images.phone} onPress={() => void makePhoneCall(phoneNumber)}>
            <Label style={[styles.text, { color: linkColor }]}>{phoneNumber}</Label>
          </DetailRow>
        )}
        {hours.length > 0 && (hasAddress || hasPhone) && <ListDivider offset={TEXT_INSET} />}
        {hours.length > 0 && (
          <DetailRow icon={images.workdays}>
            <View style={styles.week}>
              {hours.map((entry) => {
                const style = [styles.hours, entry.weekDay === weekday && styles.today];
                return (
                  <View key={entry.weekDay} style={styles.day}>
                    <Label style={[style, styles.weekday]}>{capitalize(entry.weekDay)}</Label>
                    <Label style={style}>{hoursText(entry) ?? 'Closed'}</Label>
                  </View>
                );
              })}
            </View>
          </DetailRow>
        )}
      </View>
    </View>
  );
}

const TEXT_INSET = 52;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  map: { flex: 1, backgroundColor: colors.dashboardBg },
  row: { flexDirection: 'row', gap: 12, minHeight: 48, paddingHorizontal: 16, paddingVertical: 12 },
  icon: { width: 24, height: 24 },
  text: { flex: 1, fontSize: 16, lineHeight: 24, color: colors.dark },
  week: { flex: 1, gap: 4, paddingVertical: 2 },
  day: { flexDirection: 'row' },
  weekday: { width: 104 },
  hours: { fontSize: 15, lineHeight: 20, color: colors.gray },
  today: { color: colors.dark, fontWeight: 'bold' },
});
