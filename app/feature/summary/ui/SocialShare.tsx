import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@/platform/os';
import { sharing } from '@/platform/sharing';
import type { PictureApp } from '@/platform/sharing/types';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { TextButton } from '@/ui/components/TextButton';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { requestPermission } from '@/ui/permissions';
import { colors } from '@/ui/theme/colors';

const images = imageTable({
  facebook: require('./images/ic-facebook.png'),
  instagram: require('./images/instagram-line.png'),
});

const tell = () => commonAlerts.notInstalledAlert();

async function shareTo(app: PictureApp, uri: string): Promise<void> {
  if (!(await sharing.isInstalled(app))) return tell();
  // On iPhones this app only takes what is among the user's photos.
  if (app === 'instagram' && os === 'ios')
    return requestPermission.request('photo', () => {
      void sharing
        .saveToPhotos(uri)
        .then((saved) => sharing.sendTo(app, saved))
        .catch(tell);
    });
  await sharing.sendTo(app, uri);
}

/** Where the picture of a summary can go. Nobody tells whether it went. */
export function SocialShare({ uri }: { uri: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      <View style={styles.row}>
        <Touchable accessibilityLabel="Facebook" onPress={() => void shareTo('facebook', uri).catch(tell)}>
          <Image source={images.facebook} />
        </Touchable>
        <Touchable accessibilityLabel="Instagram" onPress={() => void shareTo('instagram', uri).catch(tell)}>
          <Image source={images.instagram} />
        </Touchable>
      </View>
      <TextButton
        text="Show more"
        textColor={colors.white}
        onPress={() => void sharing.openSheet(uri).catch(() => undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, bottom: 20, alignItems: 'center', gap: 20 },
  row: { width: 254, flexDirection: 'row', justifyContent: 'space-evenly' },
});
