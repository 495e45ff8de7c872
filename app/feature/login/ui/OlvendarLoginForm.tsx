import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { SecondaryButton } from '@/ui/components/Button';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useAppSelector } from '@/ui/store';
import { enterprise, loginScreen } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { olvendarForgotPassword, olvendarLogin, olvendarReDirectLogin } from '../actions';
import { emptyForm, needsChoice, type LoginForm as Form, type PartnerForm } from '../model';
import { FormButton } from './FormButton';
import { LoginForm } from './LoginForm';
import { SignInPage } from './SignInPage';

interface Props {
  accountType: PartnerForm['mode'];
  title: ReactElement;
}

const texts = enterprise.olvendar.loginScreen;

export function OlvendarLoginForm({ accountType, title }: Props) {
  const dispatch = useDispatch();
  const { buttons } = useTheme();
  const groups = useAppSelector(({ login }) => login.groups);
  const [form, setForm] = useState<Form>(emptyForm);
  const isMember = accountType === 'externalMember';
  return (
    <SignInPage form={form} onSignIn={() => dispatch(olvendarLogin({ ...form, mode: accountType }))}>
      {(submit) => (
        <>
          {title}
          <LoginForm
            form={form}
            onChange={(change) => setForm((old) => ({ ...old, ...change }))}
            groups={groups}
            onSubmit={submit}
            loginHint={isMember ? texts.memberHint : texts.trainerHint}
          />
          <View style={styles.buttons}>
            <FormButton
              text={texts.signIn}
              buttonStyle={styles.button}
              disabled={needsChoice(groups, form.groupId)}
              onPress={submit}
            />
            {isMember && (
              <SecondaryButton
                text={texts.continueWithOlvendar}
                buttonStyle={styles.button}
                onPress={() => dispatch(olvendarReDirectLogin())}
              />
            )}
            <TextLinkButton
              text={loginScreen.forgotPasswordButton}
              textColor={buttons.link.text.color ?? colors.lightBlue}
              onPress={() => dispatch(olvendarForgotPassword())}
            />
          </View>
        </>
      )}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: 'center', gap: 16, marginTop: 24 },
  button: { minWidth: 250 },
});
