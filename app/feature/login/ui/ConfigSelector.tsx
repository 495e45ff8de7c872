import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { getEndpoint, setEndpoint } from '@/api/serverConfig';
import { endpoints } from '@/core/config';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { showAlert } from '@/platform/alert';
import { restart } from '@/platform/restart';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';

const ARROW: ImageSourcePropType = require('@/ui/components/headerDropdown/images/icArrowDown.png');
const options = endpoints.map((label) => ({ value: label, label }));

/** In developer builds: which service the app talks to from its next start on. */
export function ConfigSelector({ onDone }: { onDone: () => void }) {
  const [endpoint, choose] = useState(getEndpoint);
  useBackButton(onDone);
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
            <View style={styles.field}>
              <Label style={styles.value}>{endpoint}</Label>
              <Image source={ARROW} tintColor={colors.gray2} />
            </View>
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
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.inputBorder,
  },
  value: { fontSize: 16, color: colors.dark },
});
