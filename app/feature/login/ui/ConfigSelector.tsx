import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getEndpoint, setEndpoint } from '../../../api/serverConfig';
import { endpoints } from '../../../core/config';
import { buildHeaderProps, Header } from '../../../navigation/bar/Header';
import { CloseButton } from '../../../navigation/bar/items';
import { showAlert } from '../../../platform/alert';
import { restart } from '../../../platform/restart';
import { PrimaryButton } from '../../../ui/components/Button';
import { Label } from '../../../ui/components/Label';
import { PickerModal } from '../../../ui/components/picker/PickerModal';
import { colors } from '../../../ui/theme/colors';

const options = endpoints.map((label) => ({ value: label, label }));

/** In developer builds: which service the app talks to from its next start on. */
export function ConfigSelector({ onDone }: { onDone: () => void }) {
  const [endpoint, choose] = useState(getEndpoint);
  const apply = () => {
    setEndpoint(endpoint);
    showAlert('Apply config changes', 'App will restart', [
      { text: 'Ok', style: 'cancel', onPress: () => void restart() },
    ]);
  };
  return (
    <View style={styles.cover}>
      <View role="dialog" aria-label="Config Selector" style={styles.box}>
        <Header
          {...buildHeaderProps({
            headerTitle: ' Config Selector',
            headerTitleReplaceable: false,
            headerForceInset: { top: 'never' },
            headerLeft: <CloseButton onPress={onDone} />,
          })}
        />
        <View style={styles.body}>
          <Label>Server Endpoint: </Label>
          <PickerModal data={options} defaultValue={endpoint} onSave={choose} onCancel={onDone}>
            <Label style={styles.field}>{endpoint}</Label>
          </PickerModal>
          <PrimaryButton text="Apply" onPress={apply} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blackWithOpacity,
  },
  box: { width: 300, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.white },
  body: { padding: 16, gap: 16 },
  field: {
    padding: 12,
    fontSize: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.inputBorder,
    color: colors.dark,
  },
});
