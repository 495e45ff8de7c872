import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { TextField } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { navbar } from '@/ui/texts/dialogs';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { findGroupIcon, groupIconNames } from '../groupIcons';
import { isValidName } from '../model';

interface Props {
  title: string;
  /** What the form begins with. */
  name?: string;
  icon?: string;
  confirmText: string;
  onConfirm: (name: string, icon: string) => void;
  isSaving: boolean;
  /** Below the name. */
  children?: ReactNode;
}

/** In place of the form, until one is chosen. */
function GroupIconPicker({ onChoose }: { onChoose: (icon: string) => void }) {
  const { width } = useWindowDimensions();
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {groupIconNames.map((icon) => (
        <Touchable
          key={icon}
          accessibilityLabel={toWords(icon)}
          onPress={() => onChoose(icon)}
          style={[styles.cell, { width: Math.floor(width / COLUMNS) }]}
        >
          <Image source={findGroupIcon(icon)} style={styles.choice} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/** "qd-emoji-athletic_shoe" is "athletic shoe". */
const toWords = (icon: string) => icon.replace('qd-emoji-', '').replaceAll('_', ' ');

/** A group's name and picture. */
export function GroupForm({
  title,
  name: oldName = '',
  icon: oldIcon = 'qd-emoji-lion',
  confirmText,
  onConfirm,
  isSaving,
  children,
}: Props) {
  const dispatch = useDispatch();
  const { accentColor } = useTheme();
  const [name, setName] = useKept('name', oldName);
  const [icon, setIcon] = useKept('icon', oldIcon);
  const [isChoosing, setChoosing] = useState(false);
  const cancel = () => {
    if (isChoosing) setChoosing(false);
    else dispatch(navigateBack());
  };
  useBackButton(cancel);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: title,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: (
            <PrimaryText text={confirmText} disabled={!isValidName(name)} onPress={() => onConfirm(name, icon)} />
          ),
        })}
      />
      <View style={styles.page}>
        {isChoosing ? (
          <GroupIconPicker
            onChoose={(chosen) => {
              setIcon(chosen);
              setChoosing(false);
            }}
          />
        ) : (
          <KeyboardSpacer>
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
              <Touchable
                accessibilityLabel={`Icon: ${toWords(icon)}`}
                onPress={() => setChoosing(true)}
                style={styles.frame}
              >
                <Image source={findGroupIcon(icon)} style={styles.icon} />
              </Touchable>
              <TextField
                autoFocus
                aria-label={texts.nameGroup}
                placeholder={texts.nameGroup}
                placeholderTextColor={colors.grayAluminium}
                underlineColorAndroid="transparent"
                value={name}
                onChangeText={setName}
                style={[styles.name, { borderBottomColor: accentColor }]}
              />
              {children}
            </ScrollView>
          </KeyboardSpacer>
        )}
        <LoadingOverlay inProgress={isSaving} />
      </View>
      {/* The bar stays when the pictures go: a second tap on "Cancel" would leave the form. */}
      <DoubleTapGuard key={`${isChoosing}`} />
    </View>
  );
}

const COLUMNS = 5;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 10 },
  cell: { alignItems: 'center', paddingVertical: 10 },
  choice: { width: 43, height: 43 },
  form: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  frame: {
    width: 124,
    height: 124,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.lightGrayBorder,
    borderRadius: 62,
    overflow: 'hidden',
  },
  icon: { width: 90, height: 90 },
  name: {
    width: 300,
    maxWidth: '100%',
    marginTop: 18,
    paddingVertical: 0,
    paddingBottom: 16,
    borderBottomWidth: 2,
    fontSize: 22,
    textAlign: 'center',
    color: colors.black,
    outlineWidth: 0,
  },
});
