import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { ListDivider } from '../list/ListParts';
import { ListSection } from '../list/ListSection';
import { SectionList } from '../scrolling';
import { SettingsListItem, type SettingsListItemProps } from './SettingsListItem';

export interface SettingsRow extends Omit<SettingsListItemProps, 'title' | 'onToggleSwitch'> {
  /** Unique within its section. */
  id: number | string;
  name: string;
  /** Is told which row was switched. */
  onToggleSwitch?: (name: string) => void;
  /** Small, below the row. */
  description?: string;
  /** Room below the row. */
  paddingBottom?: boolean;
  hide?: boolean;
}

export interface SettingsSection<Row extends SettingsRow = SettingsRow> {
  title?: string;
  data: Row[];
  hide?: boolean;
  hideHeaderSection?: boolean;
  topSeparator?: boolean;
  bottomSeparator?: boolean;
  /** The header grows with its text. */
  extraPadding?: boolean;
  /** Draws every row of this section in place of the standard one. */
  renderItem?: (row: Row) => ReactElement;
}

interface Props {
  data?: SettingsSection[];
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
}

const ICON_INSET = 54;

/** A section without a shown row keeps its header. */
const withoutHidden = (sections: SettingsSection[]) =>
  sections
    .filter(({ hide }) => !hide)
    .map(({ renderItem, ...section }) => ({
      ...section,
      drawRow: renderItem,
      data: section.data.filter(({ hide }) => !hide),
    }));

function Row({ row }: { row: SettingsRow }) {
  const { id: _id, name, onToggleSwitch, description = '', paddingBottom, hide: _hide, ...item } = row;
  return (
    <View style={[styles.row, paddingBottom && styles.paddingBottom]}>
      <SettingsListItem {...item} title={name} onToggleSwitch={() => onToggleSwitch?.(name)} />
      {description !== '' && <Label style={styles.description}>{description}</Label>}
    </View>
  );
}

const Separator = ({ leadingItem }: { leadingItem?: SettingsRow }) => (
  <ListDivider offset={leadingItem?.icon === undefined ? 0 : ICON_INSET} />
);

/** A menu in sections. */
export const SettingsSectionList = ({ data = [], ListHeaderComponent, ListFooterComponent }: Props) => (
  <SectionList
    sections={withoutHidden(data)}
    keyExtractor={({ id }) => String(id)}
    contentContainerStyle={styles.content}
    ListHeaderComponent={ListHeaderComponent}
    ListFooterComponent={ListFooterComponent}
    renderSectionHeader={({ section }) =>
      section.hideHeaderSection ? null : (
        <View style={styles.header}>
          <ListSection
            title={section.title ?? ''}
            size={section.extraPadding ? 'dynamic' : false}
            topSeparator={section.topSeparator}
            bottomSeparator={section.bottomSeparator}
          />
        </View>
      )
    }
    renderItem={({ item, section }) => section.drawRow?.(item) ?? <Row row={item} />}
    ItemSeparatorComponent={Separator}
  />
);

const styles = StyleSheet.create({
  content: { paddingTop: 4 },
  header: { paddingTop: 12 },
  row: { backgroundColor: colors.white },
  paddingBottom: { paddingBottom: 24 },
  description: {
    // It stands a little over its row, which takes the touches.
    pointerEvents: 'none',
    marginHorizontal: 60,
    marginTop: -4,
    marginBottom: 10,
    fontSize: 12,
    color: colors.gray,
  },
});
