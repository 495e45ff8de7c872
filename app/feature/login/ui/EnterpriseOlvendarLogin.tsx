import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { Enterprise } from '../enterprise';
import type { PartnerForm } from '../model';
import { BarLogo, BrandedEntrance } from './BrandedEntrance';
import { OlvendarLoginForm } from './OlvendarLoginForm';
import { SegmentedControl } from './SegmentedControl';

const { TYPE, choices } = Enterprise.Olvendar;
type Mode = PartnerForm['mode'];

const INK = '#333333';

function TypeChoice(props: { preSelect: Mode; onPress: (mode: Mode) => void }) {
  // On a dark picture the ink would not be seen.
  const [line, ground] = useTheme().type === 'light-content' ? [colors.white, INK] : [INK, colors.white];
  return (
    <SegmentedControl<Mode>
      {...props}
      controls={choices}
      maxWidth={152}
      height={32}
      activeTextColor={ground}
      activeBackgroundColor={line}
      inactiveTextColor={line}
      inactiveBackgroundColor={colors.transparent}
      borderColor={line}
      borderRadius={6}
    />
  );
}

/** The sign-in of the partner's app, whose members and employees have accounts of the partner's own. */
export default function EnterpriseOlvendarLogin() {
  const [accountType, setAccountType] = useState<Mode>(TYPE.MEMBER);
  return (
    <BrandedEntrance>
      <OlvendarLoginForm
        accountType={accountType}
        title={
          <View style={styles.top}>
            <TypeChoice preSelect={accountType} onPress={setAccountType} />
            <View style={styles.gap} />
            <BarLogo />
          </View>
        }
      />
    </BrandedEntrance>
  );
}

const styles = StyleSheet.create({
  // Gives way to the keyboard on small phones.
  top: { flexShrink: 1, minHeight: 80, width: 300, alignItems: 'center', marginBottom: 16 },
  gap: { flexShrink: 1, height: 32, minHeight: 4 },
});
