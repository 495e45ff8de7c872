import { Image, StyleSheet, View } from 'react-native';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { nullScreenImages } from '@/ui/components/nullscreen/nullScreenImages';
import { nullScreen } from '@/ui/texts/nullScreens';
import { colors } from '@/ui/theme/colors';

export const Type = { Shared: 'shared', Mine: 'mine' } as const;

/** In place of a trainer's programs when there are none. */
export const NullProgram = ({ type = '' }: { type?: (typeof Type)[keyof typeof Type] | '' }) => (
  <View style={styles.page}>
    <NullScreenContent size="small" title={nullScreen.programs.title} text={nullScreen.programs.description}>
      <Image source={type === Type.Shared ? nullScreenImages.group : nullScreenImages.program} style={styles.picture} />
    </NullScreenContent>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, padding: 36, backgroundColor: colors.white },
  picture: { width: 34, height: 34, marginBottom: 16 },
});
