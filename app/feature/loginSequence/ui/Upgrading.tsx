import { StyleSheet, View } from 'react-native';
import { CenteredText } from '@/ui/components/texts';
import { upgradingScreen } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { Content, Description, Picture } from './parts';
import { Spinner } from '@/ui/components/loading/Spinner';

const { title, description } = upgradingScreen;

/** Stands while the sign-in that an older app left on the phone is exchanged. */
export default function Upgrading() {
  const { progressBar } = useTheme();
  return (
    <View style={styles.page}>
      <Content>
        <Picture source={require('./images/upgrade-screen.png')} />
        <CenteredText text={title} textStyles={styles.title} textWrapper={styles.titleBox} />
        <Description text={description} />
        <Spinner size="large" color={progressBar.barColor} style={styles.spinner} />
      </Content>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  titleBox: { width: 284, marginTop: 20, marginBottom: 12 },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '500', color: colors.dark1 },
  spinner: { marginTop: 24 },
});
