import { StyleSheet, View } from 'react-native';
import { TextLinkButton } from '../../../ui/components/TextLinkButton';
import { appStrings } from '../../../ui/texts/appStrings';
import { colors } from '../../../ui/theme/colors';

/** The business greets its new clients. */
export const WelcomeVideoStep = ({ onSkip }: { onSkip: () => void }) => (
  <View style={styles.page}>
    <TextLinkButton text={appStrings.welcomeVideo.skipText} onPress={onSkip} textColor={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', backgroundColor: colors.black },
});
