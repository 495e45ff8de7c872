import type { ReactElement } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { useFocusEvents } from '@/navigation/focusEvents';
import { CenteredText } from '@/ui/components/texts';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useAppSelector } from '@/ui/store';
import { loginScreen as texts } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { checkMultipleGroups, loginUser } from '../actions';
import { findChosen, needsChoice } from '../model';
import { FormButton } from './FormButton';
import { LoginForm } from './LoginForm';
import { SignInPage } from './SignInPage';
import { useAccountForm } from './useAccountForm';

/** The sign-in of the standard app and of the businesses' own apps, which put their logo in place of the title. */
export function LoginBody({ title }: { title?: ReactElement }) {
  const dispatch = useDispatch();
  const { type, buttons } = useTheme();
  const groups = useAppSelector(({ login }) => login.groups);
  const [form, change] = useAccountForm();

  // Another e-mail may have been looked up for a new password meanwhile.
  useFocusEvents(({ type: event }) => {
    if (event === 'willFocus' && form.email !== '') dispatch(checkMultipleGroups(form.email));
  });
  const signIn = () => dispatch(loginUser({ ...form, groupId: findChosen(groups, form.groupId)?.id ?? null }));
  return (
    <SignInPage form={form} onSignIn={signIn}>
      {(submit) => (
        <>
          <StatusBar barStyle={type} />
          {title ?? <CenteredText text={texts.title} textStyles={styles.title} textWrapper={styles.titleSpace} />}
          <View style={styles.gap} />
          <LoginForm form={form} onChange={change} groups={groups} onSubmit={submit} />
          <View style={styles.space} />
          <FormButton text={texts.submitButton} disabled={needsChoice(groups, form.groupId)} onPress={submit} />
          <TextLinkButton
            text={texts.forgotPasswordButton}
            textColor={buttons.link.text.color ?? colors.lightBlue}
            textStyle={styles.forgotText}
            style={styles.forgot}
            onPress={() => dispatch(navigateTo('ForgotPassword'))}
          />
        </>
      )}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 36, color: colors.lightBlue },
  titleSpace: { marginHorizontal: 76 },
  gap: { flexShrink: 1, height: 32, minHeight: 4 },
  space: { height: 24 },
  forgot: { marginTop: 24 },
  forgotText: { fontWeight: '500' },
});
