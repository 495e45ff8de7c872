import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { loginScreen as texts } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { findChosen, type BusinessGroup } from '../model';

interface Props {
  groups: BusinessGroup[];
  chosenId: number | null;
  onChoose: (id: number) => void;
}

/** For an e-mail that several businesses know. */
export function BusinessPicker({ groups, chosenId, onChoose }: Props) {
  const { color } = useTheme().buttons.link.text;
  const chosen = findChosen(groups, chosenId);
  return (
    <PickerModal
      data={groups.map(({ id, name }) => ({ value: id, label: name }))}
      defaultValue={(chosen ?? groups[0])?.id ?? 0}
      saveButtonText={texts.done}
      onSave={onChoose}
    >
      <View style={styles.face}>
        <Label
          numberOfLines={2}
          style={[
            styles.name,
            chosen && chosen.name.length > 16 && styles.longName,
            { color: color ?? (chosen ? colors.darkGray : colors.lightBlue) },
          ]}
        >
          {chosen?.name ?? texts.selectBusiness}
        </Label>
        {chosen && <Label style={[styles.change, { color: color ?? colors.lightBlue }]}>{texts.change}</Label>}
      </View>
    </PickerModal>
  );
}

const styles = StyleSheet.create({
  face: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 56, paddingRight: 16 },
  name: { flex: 1, fontSize: 20 },
  longName: { fontSize: 15, lineHeight: 19 },
  change: { marginLeft: 8, fontSize: 12 },
});
