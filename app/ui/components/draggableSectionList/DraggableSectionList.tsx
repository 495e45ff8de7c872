import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { ListDivider } from '../list/ListParts';
import { AnimatedVisibility, fade } from '../motion/AnimatedVisibility';
import { DragList } from './DragList';
import { DragHandle } from './DragRow';
import { CELL_SECTION, moved, rowMove, toCells, type Cell, type DraggableSection, type RowMove } from './model';

interface Props {
  /** The rows are read once; from then on only drags change them. */
  data?: readonly DraggableSection[];
  onMovedItem?: (event: { nativeEvent: RowMove }) => void;
  style?: StyleProp<ViewStyle>;
}

const NO_SECTIONS: DraggableSection[] = [];
const MENU: ImageSourcePropType = require('./images/menu.png');

/** Sections whose rows can be dragged by their handles, also into another section. */
export function DraggableSectionList({ data = NO_SECTIONS, onMovedItem, style }: Props) {
  const [firstHeader] = toCells(data);
  const [body, setBody] = useState(() => toCells(data).slice(1));
  const firstSection = body.findIndex(({ type }) => type === CELL_SECTION);
  return (
    <DragList
      items={body}
      style={[styles.list, style]}
      header={<SectionHeader title={firstHeader?.title} nullText={firstSection === 0 && firstHeader?.nullText} />}
      renderItem={(cell, index) =>
        cell.type === CELL_SECTION ? (
          <SectionHeader
            title={cell.title}
            nullText={index === firstSection && index === body.length - 1 && cell.nullText}
          />
        ) : (
          <ItemRow cell={cell} />
        )
      }
      onDrop={(from, to) => onMovedItem?.({ nativeEvent: rowMove(body, from, to) })}
      onRest={(from, to) => setBody(moved(body, from, to))}
    />
  );
}

/** Without a text while its section has rows. */
const SectionHeader = ({ title, nullText }: { title: string | undefined; nullText: string | false | undefined }) => (
  <View style={styles.header}>
    <Label role="heading" fontWeight="bold" style={styles.headerTitle}>
      {title}
    </Label>
    <ListDivider lineHeight={1} />
    {nullText ? (
      <AnimatedVisibility visible duration={700} styleBuilder={fade}>
        <Label style={styles.nullText}>{nullText}</Label>
      </AnimatedVisibility>
    ) : null}
  </View>
);

const ItemRow = ({ cell: { title } }: { cell: Cell }) => (
  <View style={styles.item}>
    <View style={styles.row}>
      <Label numberOfLines={1} style={styles.title}>
        {title}
      </Label>
      <DragHandle label={`Move ${title}`} style={styles.handle}>
        <Image source={MENU} style={styles.icon} />
      </DragHandle>
    </View>
    <ListDivider />
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  header: { paddingTop: 20, paddingLeft: 16, backgroundColor: colors.white },
  headerTitle: { marginBottom: 6, fontSize: 14, lineHeight: 18, color: colors.black },
  nullText: { marginVertical: 12, marginRight: 16, fontSize: 13, lineHeight: 18, color: colors.gray3 },
  item: { paddingLeft: 16, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', height: 48 },
  title: { flex: 1, fontSize: 17, color: colors.dark },
  handle: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24, pointerEvents: 'none' },
});
