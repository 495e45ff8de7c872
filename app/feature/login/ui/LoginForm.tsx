import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType, type TextInput, type TextInputProps } from 'react-native';
import { Icon } from '@/platform/icon';
import { layoutAnimation } from '@/ui/components/layout';
import { TextField } from '@/ui/components/texts';
import { loginScreen as texts, resetPasswordScreen } from '@/ui/texts/signIn';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { findChosen, type BusinessGroup, type LoginForm as Form } from '../model';
import { BusinessPicker } from './BusinessPicker';
import { LoginThemed } from './LoginThemed';

interface Props {
  form: Form;
  /** Gets only what has changed: what is drawn may be older than the form. */
  onChange: (change: Partial<Form>) => void;
  groups: BusinessGroup[];
  /** The keyboard's last key. */
  onSubmit: () => void;
  /** Without it the form asks for the account only, to reset its password. */
  showPasswordInput?: boolean;
  loginHint?: string;
  passwordHint?: string;
}

/** Where an account is named: on the sign-in screens of all editions and for a new password. */
export const LoginForm = (props: Props) => (
  <LoginThemed>
    <Fields {...props} />
  </LoginThemed>
);

function Fields({
  form,
  onChange,
  groups,
  onSubmit,
  showPasswordInput = true,
  loginHint = showPasswordInput ? texts.loginHint : resetPasswordScreen.inputPlaceholder,
  passwordHint = texts.passwordHint,
}: Props) {
  const { input, formDivivder } = useTheme();
  const password = useRef<TextInput>(null);
  const hasChoice = groups.length > 1;
  const [hadChoice, setHadChoice] = useState(hasChoice);
  if (hadChoice !== hasChoice) {
    // Only what is asked for before the new layout is drawn moves into place.
    layoutAnimation.configureNext();
    setHadChoice(hasChoice);
  }
  const onGroups = useEffectEvent(() => {
    if (form.groupId !== null && !findChosen(groups, form.groupId)) onChange({ groupId: null });
  });
  useEffect(() => onGroups(), [groups]);
  const divider = <View style={{ height: 1, backgroundColor: formDivivder }} />;
  return (
    <View style={[styles.form, input.border, { backgroundColor: input.backgroundColor ?? colors.transparent }]}>
      <Row icon={require('./images/icUser.png')}>
        <Field
          value={form.email}
          onChangeText={(email) => onChange({ email })}
          placeholder={loginHint}
          keyboardType="email-address"
          autoComplete="username"
          returnKeyType={showPasswordInput ? 'next' : 'go'}
          submitBehavior={showPasswordInput ? 'submit' : 'blurAndSubmit'}
          onSubmitEditing={() => (showPasswordInput ? password.current?.focus() : onSubmit())}
        />
      </Row>
      {(showPasswordInput || hasChoice) && divider}
      {hasChoice && (
        <Row icon={require('./images/icBusiness.png')}>
          <BusinessPicker groups={groups} chosenId={form.groupId} onChoose={(groupId) => onChange({ groupId })} />
        </Row>
      )}
      {hasChoice && showPasswordInput && divider}
      {showPasswordInput && (
        <Row icon={require('./images/icPassword.png')}>
          <Field
            ref={password}
            value={form.password}
            onChangeText={(value) => onChange({ password: value })}
            placeholder={passwordHint}
            secureTextEntry
            autoComplete="current-password"
            returnKeyType="go"
            onSubmitEditing={onSubmit}
          />
        </Row>
      )}
    </View>
  );
}

function Row({ icon, children }: { icon: ImageSourcePropType; children: ReactNode }) {
  const { color = colors.lightBlue } = useTheme().input;
  return (
    <View style={styles.row}>
      <Icon source={icon} color={color} style={styles.icon} />
      {children}
    </View>
  );
}

function Field(props: TextInputProps & { ref?: React.Ref<TextInput> }) {
  const { color, hintColor = colors.grayAluminium, cursorColor } = useTheme().input;
  const isLongHint = !props.value && (props.placeholder?.length ?? 0) > 24;
  return (
    <TextField
      autoCapitalize="none"
      autoCorrect={false}
      aria-label={props.placeholder}
      placeholderTextColor={hintColor}
      selectionColor={cursorColor}
      {...props}
      style={[
        styles.field,
        { color: color ?? colors.black, outlineColor: color ?? colors.lightBlue },
        isLongHint && styles.longHint,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  form: { width: 300, borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  row: { justifyContent: 'center' },
  icon: { position: 'absolute', left: 14, width: 24, height: 24 },
  field: {
    height: 50,
    paddingLeft: 56,
    paddingRight: 16,
    paddingVertical: 12,
    fontSize: 20,
    // The browser's ring around the field in use, inside the corners of the form.
    borderRadius: 11,
    outlineOffset: -2,
  },
  longHint: { fontSize: 13 },
});
