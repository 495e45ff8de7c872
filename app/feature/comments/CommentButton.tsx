import { StyleSheet, View } from 'react-native';
import { navbarImages } from '@/navigation/bar/barImages';
import { HIT_SLOP, NavbarItem } from '@/navigation/bar/items';
import { Label } from '@/ui/components/Label';
import { useTheme } from '@/ui/theme/theme';

/** Of an item's bar: how many comments it has, and the way to them. */
export function CommentButton({ count = 0, onPress }: { count?: number; onPress: () => void }) {
  const { color } = useTheme().appBar.button.text;
  if (count === 0) return <NavbarItem icon={navbarImages.addComment} label="Add comment" onPress={onPress} />;
  return (
    <View style={styles.button}>
      <NavbarItem
        icon={navbarImages.commentCount}
        label={`${count} comment${count > 1 ? 's' : ''}`}
        disableInteraction={false}
        onPress={onPress}
      />
      <View aria-hidden style={styles.place}>
        <Label fontWeight="bold" style={[styles.count, { color }]}>
          {String(count)}
        </Label>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { margin: -HIT_SLOP, padding: HIT_SLOP },
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'none', alignItems: 'center', justifyContent: 'center' },
  // The bubble's tail takes the lower part of the picture.
  count: { marginBottom: 4, fontSize: 11 },
});
