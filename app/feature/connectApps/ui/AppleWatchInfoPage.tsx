import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { openSleepWatchApp } from '@/ui/openers';
import { colors } from '@/ui/theme/colors';
import { AppPromotionRow } from './AppPromotionRow';
import { connectAppsImages } from './images';

interface Props {
  image: ImageSourcePropType;
  title: string;
  description?: string;
  /** Offers the app that tells of the user's sleep, in place of a description. */
  sleepWatchApp?: boolean;
}

/** A piece of advice about wearing a watch. */
export function AppleWatchInfoPage({ image, title, description = '', sleepWatchApp = false }: Props) {
  const dispatch = useDispatch();
  const getApp = () => {
    void openSleepWatchApp();
    dispatch(qdUsageThrowEvent(EVENT_ACTION.APPLE_WATCH_SLEEP_WATCH_APP_GET));
  };
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={image} />
      <View style={styles.texts}>
        <Label role="heading" fontWeight="bold" style={styles.title}>
          {title}
        </Label>
        {sleepWatchApp ? (
          <AppPromotionRow
            image={connectAppsImages.sleepApp}
            title="Sleep Watch"
            description="Install it for sleep tracking"
            rightButtonText="GET"
            onPress={getApp}
          />
        ) : (
          <Label style={styles.text}>{description}</Label>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 24 },
  texts: { alignSelf: 'stretch', gap: 12, minHeight: 110 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.dark },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.gray2 },
});
