import { StyleSheet, View } from 'react-native';
import { CenteredText } from '../../../ui/components/texts';
import { TextLinkButton } from '../../../ui/components/TextLinkButton';
import { appStrings } from '../../../ui/texts/appStrings';
import { colors } from '../../../ui/theme/colors';

const texts = appStrings.onboarding;

/** A video about the app, for each role its own. */
export const OnboardingVideoStep = ({ onSkip }: { onSkip: () => void }) => (
  <View style={styles.page}>
    <CenteredText text={texts.title} textStyles={styles.title} />
    <TextLinkButton text={texts.skipButton} onPress={onSkip} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: 48, backgroundColor: colors.white },
  title: { fontSize: 24, color: colors.dark1 },
});
