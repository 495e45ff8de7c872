import { StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { ScrollView } from '@/ui/components/scrolling';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import type { OptionRow } from '../../options';

interface Props {
  row: OptionRow;
  selected: readonly number[];
  onSave: (selected: number[]) => void;
  onCancel: () => void;
}

/** A page on which several items of an option are chosen. */
export const AppointmentOptionPicker = ({ visible, ...props }: Props & { visible: boolean }) => (
  <PageModal label={props.row.title} visible={visible} onRequestClose={props.onCancel}>
    <Choice {...props} />
  </PageModal>
);

function Choice({ row: { title, data }, selected, onSave, onCancel }: Props) {
  const [chosen, setChosen] = useKept<readonly number[]>('chosenDays', selected);
  const toggle = (id: number) =>
    setChosen(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerLeft: <BackButton onPress={onCancel} />,
          headerRight: <PrimaryText text={navbar.save} onPress={() => onSave([...chosen])} />,
        })}
      />
      <ScrollView>
        {data.map((item) => (
          <View key={item.id}>
            <SelectableItem text={item.title} selected={chosen.includes(item.id)} onPress={() => toggle(item.id)} />
            <ListDivider offset={16} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
