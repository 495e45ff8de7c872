import { useEffect } from 'react';
import { ImageBackground, Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { ScrollView } from '@/ui/components/scrolling';
import { CenteredText } from '@/ui/components/texts';
import { useAppSelector } from '@/ui/store';
import { resetPasswordScreen as texts } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { resetPassword, updateGroups } from '../actions';
import { findChosen, needsChoice } from '../model';
import { FormButton } from './FormButton';
import { LoginForm } from './LoginForm';
import { LoginThemed } from './LoginThemed';
import { useAccountForm } from './useAccountForm';

/** Asks the server to send a link for a new password. */
export default function ForgotPassword() {
  const dispatch = useDispatch();
  const { assets, buttons, texts: textColors } = useTheme();
  const groups = useAppSelector(({ login }) => login.groups);
  const [form, change] = useAccountForm();
  // Those of the e-mail that was to sign in.
  useEffect(() => void dispatch(updateGroups([])), [dispatch]);

  const reset = () => {
    Keyboard.dismiss();
    const business = findChosen(groups, form.groupId) ?? groups[0];
    dispatch(resetPassword(form.email, business?.id ?? null));
  };
  const { color } = textColors.general;
  return (
    <ImageBackground source={assets.splashScreenUrl} style={styles.page}>
      <LoginThemed>
        <Header
          {...buildHeaderProps({
            headerTransparent: true,
            headerLeft: <BackButton color={buttons.general.backgroundColor} />,
          })}
        />
      </LoginThemed>
      {/* On small phones the keyboard leaves less room than the page needs. */}
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <CenteredText
          text={texts.title}
          textStyles={[styles.title, { color: color ?? colors.lightBlue }]}
          textWrapper={styles.titleSpace}
        />
        <CenteredText
          text={texts.description}
          textStyles={[styles.description, { color: color ?? colors.darkGray }]}
          textWrapper={styles.descriptionSpace}
        />
        <LoginForm form={form} onChange={change} groups={groups} onSubmit={reset} showPasswordInput={false} />
        <View style={styles.space} />
        <FormButton
          text={texts.submitButton}
          buttonStyle={styles.button}
          disabled={needsChoice(groups, form.groupId)}
          onPress={reset}
        />
      </ScrollView>
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { alignItems: 'center', paddingBottom: 16 },
  space: { height: 28 },
  button: { minWidth: 200 },
  title: { fontSize: 36 },
  titleSpace: { marginTop: 20, marginBottom: 28, marginHorizontal: 28 },
  description: { fontSize: 14 },
  descriptionSpace: { marginBottom: 28, marginHorizontal: 48 },
});
