import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { colors } from '@/ui/theme/colors';
import { buildFilterItemsList, buildSelectedLabel, type Chosen } from '../../tags';
import type { TagSections } from '../../vocabulary';
import { OptionSlideList } from './OptionSlideList';

interface Props {
  title: string;
  headerRight?: ReactNode;
  /** Above the sections. */
  children?: ReactNode;
  sections: TagSections;
  chosen: Readonly<Partial<Record<string, Chosen>>>;
  /** Stands where nothing is chosen. */
  none: string;
  onChoose: (type: string, value: string, singleChoice?: boolean) => void;
  onBack: () => void;
}

/** Sections with what is chosen in each; a tap opens their choices. */
export function TagSectionsPage({ title, headerRight, children, sections, chosen, none, onChoose, onBack }: Props) {
  const [openType, setOpenType] = useState<string | null>(null);
  const open = openType === null ? undefined : sections[openType];
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <BackButton onPress={onBack} />,
          headerRight,
        })}
      />
      <ScrollView>
        {children}
        {Object.entries(sections).map(([type, section]) => (
          <View key={type}>
            <SettingsListItem
              title={section.title}
              value={buildSelectedLabel(chosen[type], section, none)}
              onPress={() => setOpenType(type)}
            />
            <ListDivider />
          </View>
        ))}
      </ScrollView>
      {openType !== null && open && (
        <OptionSlideList
          title={open.title}
          withIcon={open.withIcon}
          options={buildFilterItemsList(chosen[openType], open)}
          onPress={(value) => onChoose(openType, value, open.singleChoice)}
          onBack={() => setOpenType(null)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white } });
