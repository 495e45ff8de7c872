/*
 * Gives the settings pages their common frame and their lists of choices. SettingsPage puts a
 * header with a back button above the content, which scrolls unless the page asks otherwise.
 * Choices keeps no state: the caller decides through isChosen which rows are marked, and learns of
 * a press through onChoose.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { ScrollView } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';

interface PageProps {
  title: string;
  /**
   * Takes over the press on the back button, for a page that has something to do first; without it
   * the button acts on its own.
   */
  onBack?: () => void;
  /** The content scrolls by itself, or fills the page. */
  isWhole?: boolean;
  /** What is shorter than the page stands in its middle. */
  isCentered?: boolean;
  children?: ReactNode;
}

/**
 * Centering works through the content style of the scroll view, so isCentered has no effect on a
 * page that isWhole.
 */
export const SettingsPage = ({ title, onBack, isWhole = false, isCentered = false, children }: PageProps) => (
  <View style={styles.page}>
    <Header
      {...buildHeaderProps({
        headerTitle: title,
        headerLeft: onBack ? <BackButton onPress={onBack} /> : <BackButton />,
      })}
    />
    {isWhole ? (
      children
    ) : (
      <ScrollView contentContainerStyle={[styles.content, isCentered && styles.centered]}>{children}</ScrollView>
    )}
  </View>
);

export interface Choice<Value> {
  /**
   * Also the React key of the row, so it must be unique within one list.
   */
  name: string;
  value: Value;
  icon?: ImageSourcePropType;
}

interface ChoicesProps<Value> {
  title?: string;
  choices: readonly Choice<Value>[];
  /**
   * Asked for each row on its own, so none or several may be marked.
   */
  isChosen: (value: Value) => boolean;
  onChoose: (value: Value) => void;
}

/** Rows of which mostly one is marked. */
export const Choices = <Value extends string | number | null>({
  title = '',
  choices,
  isChosen,
  onChoose,
}: ChoicesProps<Value>) => (
  <View>
    {title ? <ListSection title={title} /> : <ListDivider />}
    {choices.map(({ name, value, icon }, i) => (
      <View key={name}>
        {i > 0 && <ListDivider offset={icon ? ICON_INSET : 16} />}
        <SelectableItem
          text={name}
          icon={icon}
          iconStyle={styles.icon}
          selected={isChosen(value)}
          onPress={() => onChoose(value)}
        />
      </View>
    ))}
    <ListDivider />
  </View>
);

const ICON_INSET = 60;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  centered: { flexGrow: 1, justifyContent: 'center' },
  content: { gap: 12, paddingVertical: 16 },
  icon: { width: 32, height: 32, borderRadius: 4 },
});
