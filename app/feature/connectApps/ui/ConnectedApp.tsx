import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { canOpenLink, openLink } from '@/platform/links';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { connectApps as texts } from '@/ui/texts/connectedApps';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { ConnectButton } from './ConnectButton';
import { ConnectedDeviceDisconnect, ConnectedDeviceSync } from './ConnectedDeviceSync';
import { ServiceIcon } from './ServiceIcon';

const nothing = () => undefined;

interface Props {
  icon: ImageSourcePropType;
  /** What the service's maker sells. */
  banner: ImageSourcePropType;
  name: string;
  text: string;
  /** Connects, or ends the connection. */
  onPress: () => void;
  /** Where it is sold. */
  buyUrl?: string;
  onBuyPress?: () => void;
  isConnected?: boolean;
  /** How the user fetches anew what the service has, where that can be done. */
  syncing?: { sync: () => void; getLastSyncedDate: () => void; lastSyncedAt: string | undefined };
  connectivityInfo?: boolean;
}

async function openShop(url: string): Promise<void> {
  if (await canOpenLink(url)) await openLink(url);
}

/** A service outside of the app: what it brings, and the way to connect it. */
export function ConnectedApp({
  icon,
  banner,
  name,
  text,
  onPress,
  buyUrl = '',
  onBuyPress = nothing,
  isConnected = false,
  syncing,
  connectivityInfo = true,
}: Props) {
  const { color } = useTheme().buttons.link.text;
  const buy = () => {
    onBuyPress();
    openShop(buyUrl).catch(nothing);
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.content}>
        <ServiceIcon icon={icon} isConnected={isConnected} />
        <Label role="heading" fontWeight="bold" style={styles.title}>
          {name}
        </Label>
        <Label style={styles.text}>
          {text}
          {!isConnected && buyUrl !== '' && (
            <Label
              role="link"
              aria-disabled={!connectivityInfo}
              onPress={connectivityInfo ? buy : undefined}
              style={[styles.text, { color }, !connectivityInfo && styles.dimmed]}
            >
              {texts.buyDevicesText}
            </Label>
          )}
        </Label>
        {!isConnected && <ConnectButton text={texts.connect} disabled={!connectivityInfo} onPress={onPress} />}
        {isConnected &&
          (syncing ? (
            <ConnectedDeviceSync {...syncing} onDisconnect={onPress} disabled={!connectivityInfo} />
          ) : (
            <ConnectedDeviceDisconnect onDisconnect={onPress} disabled={!connectivityInfo} />
          ))}
      </View>
      {!isConnected && <Image source={banner} style={styles.banner} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between', gap: 24, backgroundColor: colors.white },
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingTop: 32 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.dark },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.gray2 },
  dimmed: { opacity: 0.4 },
  banner: { alignSelf: 'flex-end', borderTopLeftRadius: 16 },
});
