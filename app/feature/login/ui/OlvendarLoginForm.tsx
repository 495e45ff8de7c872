import { useState, type ReactElement } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { isSpecialLogin } from '../../../api/serverConfig';
import { SecondaryButton } from '../../../ui/components/Button';
import { LoadingOverlay } from '../../../ui/components/loading/LoadingOverlay';
import { TextLinkButton } from '../../../ui/components/TextLinkButton';
import { useAppSelector } from '../../../ui/store';
import { appStrings } from '../../../ui/texts/appStrings';
import { useTheme } from '../../../ui/theme/theme';
import { olvendarForgotPassword, olvendarLogin, olvendarReDirectLogin } from '../actions';
import { emptyForm, needsChoice, type LoginForm as Form, type PartnerForm } from '../model';
import { ConfigSelector } from './ConfigSelector';
import { FormButton } from './FormButton';
import { KeyboardLift } from './KeyboardLift';
import { LoginForm } from './LoginForm';

interface Props {
  accountType: PartnerForm['mode'];
  title: ReactElement;
}

const texts = appStrings.enterprise.olvendar.loginScreen;

export function OlvendarLoginForm({ accountType, title }: Props) {
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const { buttons } = useTheme();
  const groups = useAppSelector(({ login }) => login.groups);
  const inProgress = useAppSelector(({ login }) => login.inProgress);
  const [form, setForm] = useState<Form>(emptyForm);
  const [isChoosingService, setChoosingService] = useState(false);
  const isMember = accountType === 'externalMember';

  const signIn = () => {
    Keyboard.dismiss();
    if (isSpecialLogin(form.email, form.password)) setChoosingService(true);
    else dispatch(olvendarLogin({ ...form, mode: accountType }));
  };
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <KeyboardLift style={styles.content}>
        {title}
        <LoginForm
          form={form}
          onChange={setForm}
          groups={groups}
          onSubmit={signIn}
          loginHint={isMember ? texts.memberHint : texts.trainerHint}
        />
        <FormButton
          text={texts.signIn}
          buttonStyle={styles.button}
          disabled={needsChoice(groups, form.groupId)}
          onPress={signIn}
        />
        {isMember && (
          <SecondaryButton
            text={texts.continueWithOlvendar}
            buttonStyle={styles.button}
            onPress={() => dispatch(olvendarReDirectLogin())}
          />
        )}
        <TextLinkButton
          text={appStrings.loginScreen.forgotPasswordButton}
          {...(buttons.link.text.color !== undefined && { textColor: buttons.link.text.color })}
          onPress={() => dispatch(olvendarForgotPassword())}
        />
      </KeyboardLift>
      <LoadingOverlay inProgress={inProgress} />
      {isChoosingService && <ConfigSelector onDone={() => setChoosingService(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  button: { minWidth: 250 },
});
