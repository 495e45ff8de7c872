import { Image, StyleSheet, View } from 'react-native';
import { useProfileOf } from '@/feature/profile/ui/useProfileOf';
import { useClientID } from '@/navigation/useClientID';
import { PrimaryButton } from '@/ui/components/Button';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { photos as texts } from '@/ui/texts/body';

const pictures = {
  female: require('../images/emptyFemale.png'),
  male: require('../images/emptyMale.png'),
};

/** In place of photos that nobody has taken yet. */
export function PhotoListNullScreen({ onAdd }: { onAdd: () => void }) {
  const isFemale = useProfileOf(useClientID()).sex === 'female';
  return (
    <View style={styles.page}>
      <NullScreenContent
        title="Let's add some photos"
        text="Easily take 3 simple poses to document a day. Review poses side by side to compare your progress."
      >
        <Image source={isFemale ? pictures.female : pictures.male} resizeMode="contain" style={styles.picture} />
      </NullScreenContent>
      <PrimaryButton text={texts.addPhotos} onPress={onAdd} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  picture: { width: 160, height: 280, marginBottom: 24 },
});
