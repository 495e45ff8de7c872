import { useRef } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKept, useKeptForm } from '@/navigation/workflow/useKept';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { ListDivider } from '@/ui/components/list/ListParts';
import { MeasureInput } from '@/ui/components/measures/MeasureInput';
import { ScrollView } from '@/ui/components/scrolling';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { SEVEN_SITES, SKINFOLD_TITLES, skinfoldRules, skinfoldsOf, THREE_SITES, type CaliperMode } from '../../caliper';
import type { Skinfold, WorkingMeasures } from '../../model';

export type CaliperResult = Partial<Record<Skinfold, string>> & { caliperMode: CaliperMode };

interface Props {
  bodyMeasures: WorkingMeasures;
  unit: string;
  sex: string | null;
  onSave: (result: CaliperResult) => void;
  onClose: () => void;
}

const MODES = [
  { text: '3 Sites', value: THREE_SITES },
  { text: '7 Sites', value: SEVEN_SITES },
] as const;

/** Where skinfolds are entered, at three or at seven sites. Those of the other way keep their values. */
export function CaliperPanel({ bodyMeasures, unit, sex, onSave, onClose }: Props) {
  const [mode, setMode] = useKept<CaliperMode>(
    'mode',
    bodyMeasures.caliperMode === SEVEN_SITES ? SEVEN_SITES : THREE_SITES,
  );
  const { form, fields } = useKeptForm({
    caliperChest: [bodyMeasures.caliperChest, skinfoldRules],
    caliperTriceps: [bodyMeasures.caliperTriceps, skinfoldRules],
    caliperSubscapular: [bodyMeasures.caliperSubscapular, skinfoldRules],
    caliperAxilla: [bodyMeasures.caliperAxilla, skinfoldRules],
    caliperSuprailiac: [bodyMeasures.caliperSuprailiac, skinfoldRules],
    caliperAbdomen: [bodyMeasures.caliperAbdomen, skinfoldRules],
    caliperThigh: [bodyMeasures.caliperThigh, skinfoldRules],
  });
  const inputs = useRef<Partial<Record<Skinfold, TextInput | null>>>({});
  const shown = skinfoldsOf(mode, sex);

  const save = () => {
    Keyboard.dismiss();
    if (shown.every((name) => fields[name].isValid)) {
      const values = Object.fromEntries(shown.map((name) => [name, fields[name].value]));
      onSave({ ...values, caliperMode: mode });
      return;
    }
    form.setDirty(true);
    commonAlerts.unableToSaveAlert();
  };
  const title = (
    <HeaderDropDownTitle
      title={MODES.find(({ value }) => value === mode)?.text ?? ''}
      data={[{ data: MODES }]}
      alignCenter
      onPress={({ value }) => setMode(value)}
    />
  );
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={onClose} />,
          headerRight: <PrimaryText text="DONE" onPress={save} />,
        })}
      />
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        {shown.map((name, index) => (
          <View key={name}>
            <View style={styles.row}>
              <MeasureInput
                ref={(input) => {
                  inputs.current[name] = input;
                }}
                title={SKINFOLD_TITLES[name]}
                value={fields[name].value}
                unit={unit}
                valid={!fields[name].hasError}
                onChangeText={fields[name].onChangeText}
                onSubmitEditing={() => inputs.current[shown[index + 1] ?? name]?.focus()}
              />
            </View>
            <ListDivider offset={16} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { paddingHorizontal: 16, paddingVertical: 2 },
});
