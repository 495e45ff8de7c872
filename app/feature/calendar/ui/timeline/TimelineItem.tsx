import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/platform/icon';
import type { RowMoves } from '@/ui/components/draggableSectionList/DragRow';
import { Label } from '@/ui/components/Label';
import { SwipeRow, type SwipeRowHandle } from '@/ui/components/swipeRow/SwipeRow';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { PhotoThumbnail } from '@/feature/photos/ui/PhotoThumbnail';
import type { SubtitlePart } from '../../itemTexts';
import type { ItemRow } from '../../rows';

export const ITEM_HEIGHT = 56;

function Subtitle({ parts }: { parts: readonly SubtitlePart[] }) {
  if (parts.length === 0) return null;
  return (
    <View style={styles.subtitle}>
      {parts.map((part) => {
        const { icon, text, spoken } = typeof part === 'string' ? { icon: undefined, text: part } : part;
        return (
          <View key={text} style={[styles.part, icon === undefined && styles.plainPart]}>
            {icon !== undefined && <Image source={icon} style={styles.partIcon} />}
            <Label numberOfLines={1} aria-label={spoken} style={styles.partText}>
              {text}
            </Label>
          </View>
        );
      })}
    </View>
  );
}

interface Props {
  row: ItemRow;
  onPress: (row: ItemRow) => void;
  onDelete: (row: ItemRow) => void;
  onComplete: (row: ItemRow) => void;
  /** Opens and closes the menu. */
  menu?: Ref<SwipeRowHandle>;
  onMenu?: () => void;
  moves?: RowMoves;
}

/** One thing of a day. What it still lacks is a pale disc, what is done a full one. */
export function TimelineItem({ row, onPress, onDelete, onComplete, menu, onMenu, moves }: Props) {
  const { title, subtitle, icon, state, targetIcon, photoID, showDivider, canDelete, complete } = row;
  const actions = [
    ...(complete
      ? [
          {
            label: 'Complete',
            color: colors.green3,
            disabled: complete === 'notYet',
            onPress: () => onComplete(row),
          },
        ]
      : []),
    ...(canDelete ? [{ label: dialogs.delete, color: colors.delete, onPress: () => onDelete(row) }] : []),
  ];
  return (
    <SwipeRow
      ref={menu}
      actions={actions}
      onOpen={onMenu}
      onPress={() => onPress(row)}
      moves={moves}
      style={styles.row}
    >
      <Image source={icon} style={styles.icon} />
      <View style={[styles.body, showDivider && styles.divider]}>
        <View style={styles.texts}>
          <Label numberOfLines={1} style={styles.title}>
            {title}
          </Label>
          <Subtitle parts={subtitle} />
        </View>
        <View aria-label={state}>
          {photoID === undefined ? (
            targetIcon !== undefined && (
              <Icon source={targetIcon} color={colors.grayAluminium} style={styles.targetIcon} />
            )
          ) : (
            <PhotoThumbnail id={photoID} style={styles.photo} />
          )}
        </View>
      </View>
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: ITEM_HEIGHT, paddingHorizontal: 16 },
  icon: { width: 24, height: 24, marginTop: 16, marginRight: 12 },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  divider: { borderBottomWidth: 1, borderBottomColor: colors.listSeparatorColor },
  texts: { flex: 1 },
  title: { fontSize: 17, lineHeight: 22, color: colors.dark },
  subtitle: { flexDirection: 'row', alignItems: 'center' },
  part: { flexDirection: 'row', alignItems: 'center', marginRight: 10 },
  plainPart: { flexShrink: 1 },
  partIcon: { width: 14, height: 14, marginRight: 4 },
  partText: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  targetIcon: { width: 24, height: 24, marginLeft: 12 },
  photo: { width: 36, height: 36, marginLeft: 12, borderRadius: 4, backgroundColor: colors.lightGray },
});
