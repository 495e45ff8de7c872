import { Image, StyleSheet, View } from 'react-native';
import * as User from '@/base/account/selectors';
import { openTracker } from '@/feature/connectApps/openTracker';
import { Label } from '@/ui/components/Label';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { meals as texts, nutrition } from '@/ui/texts/nutrition';
import { colors } from '@/ui/theme/colors';
import type { Source } from '../../day';

const mealsImages = imageTable({
  fitbit: require('../images/fitbit.png'),
  mFP: require('../images/mfp.png'),
});

/** Where the day's food comes from. */
export function MealTrackerSource({ source, isSynced }: { source: Source; isSynced: boolean }) {
  const isClient = useAppSelector(User.isClient);
  return (
    <View style={styles.row}>
      <Image source={mealsImages[source]} style={styles.icon} />
      <Label style={styles.text}>{`${isSynced ? texts.appSynced : texts.appSyncing} ${nutrition.name[source]}`}</Label>
      {isClient && (
        <TextLinkButton text={texts.openApp} onPress={() => void openTracker(source === 'mFP' ? 'mfp' : 'fitbit')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 16, gap: 12 },
  icon: { width: 32, height: 32 },
  text: { flex: 1, fontSize: 15, lineHeight: 20, color: colors.gray },
});
