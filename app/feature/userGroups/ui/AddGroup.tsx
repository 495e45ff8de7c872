import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { navigateBack } from '@/navigation/actions';
import { useKept } from '@/navigation/workflow/useKept';
import { Label } from '@/ui/components/Label';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { navbar } from '@/ui/texts/dialogs';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { userGroupAdd } from '../actions';
import type { PostRule } from '../model';
import { GroupForm } from './GroupForm';

const RULES: Record<PostRule, string> = { anyone: texts.anyone, trainer: texts.trainers };

/** A trainer begins a new group. */
export default function AddGroup() {
  const dispatch = useDispatch();
  // The group's thread takes its place, unless something else was open by then.
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  const [permission, setPermission] = useKept<PostRule>('permission', 'anyone');
  const choose = buildActionSheet(
    [
      { option: texts.anyone, action: () => setPermission('anyone') },
      { option: texts.trainers, action: () => setPermission('trainer') },
      { option: texts.cancel },
    ],
    useActionSheet(),
    texts.canPost,
  );
  return (
    <GroupForm
      title={texts.addNewGroup}
      confirmText={navbar.add}
      onConfirm={(name, icon) => save(userGroupAdd(name, icon, 'trainingGroup', permission))}
      isSaving={isSaving}
    >
      <View style={styles.rule}>
        <Label style={styles.question}>{texts.canPost}</Label>
        <TextLinkButton text={RULES[permission]} textStyle={styles.answer} onPress={choose} />
      </View>
    </GroupForm>
  );
}

const styles = StyleSheet.create({
  rule: { alignItems: 'center', marginTop: 32 },
  question: { fontSize: 15, lineHeight: 28, color: colors.gray },
  answer: { fontSize: 15, lineHeight: 20 },
});
