import { useState, type ReactNode } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isSpecialLogin } from '@/api/serverConfig';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { os } from '@/platform/os';
import { useAnimatedValue } from '@/ui/components/animate';
import { KeyboardListener } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { SIGNING_IN, type LoginForm } from '../model';
import { ConfigSelector } from './ConfigSelector';

interface Props {
  form: LoginForm;
  onSignIn: () => void;
  /** `submit` signs in, or lets a developer choose the service. */
  children: (submit: () => void) => ReactNode;
}

/** What the sign-in screens of all editions stand on. */
export function SignInPage({ form, onSignIn, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [isChoosingService, setChoosingService] = useState(false);
  const submit = () => {
    Keyboard.dismiss();
    if (isSpecialLogin(form.email, form.password)) setChoosingService(true);
    else onSignIn();
  };
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <KeyboardLift>{children(submit)}</KeyboardLift>
      <LoadingOverlay inProgress={useIsBusy(SIGNING_IN)} />
      {isChoosingService && <ConfigSelector onDone={() => setChoosingService(false)} />}
    </View>
  );
}

/** Rises with the keyboard, so that nothing of its content is covered. On Android the whole app shrinks for it. */
function KeyboardLift({ children }: { children: ReactNode }) {
  const margin = useAnimatedValue(0);
  const lift = (toValue: number) => {
    // A margin cannot be animated by the native driver.
    if (os === 'ios') Animated.timing(margin, { toValue, duration: 250, useNativeDriver: false }).start();
  };
  return (
    <Animated.View style={[styles.content, { marginBottom: margin }]}>
      <KeyboardListener onShow={({ height }) => lift(height)} onHide={() => lift(0)} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
