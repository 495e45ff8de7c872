import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { EditableInputRow } from '@/ui/components/detail/EditableInputRow';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { useKept, useKeptForm } from '@/navigation/workflow/useKept';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { isEmail, isNotEmpty } from '@/ui/format/validators';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { addNewClient, openAssignNewClientTo } from '../../actions';
import { AccessRows } from '../assign/AccessRows';

const titles = {
  signin: texts.signInAccessRowTitle,
  signinSheet: texts.moreMenu.changeSignInAccess,
  message: texts.messageRowTitle,
};

/** The form of a new client. Where the client will belong is chosen elsewhere, and comes back with the params. */
export default function AddClient({ params }: ScreenProps<'AddClient'>) {
  const dispatch = useDispatch();
  const { profileDetail, enableSignin = true, enableMessage = true } = params;
  const { locationID, trainerID } = profileDetail;
  const { form, fields } = useKeptForm({
    email: [profileDetail.email, [isNotEmpty, isEmail]],
    firstName: [profileDetail.firstName, [isNotEmpty]],
    lastName: [profileDetail.lastName, [isNotEmpty]],
    phone: [profileDetail.phone],
  });
  const [access, setAccess] = useKept('access', { enableSignin, enableMessage });
  const self = useAppSelector(User.openAccountId);
  const assignment = useAppSelector((state) =>
    // A business may have no locations.
    User.getTrainerLocationText(state, trainerID ?? NaN, locationID ?? NaN).replace(/^, /, ''),
  );
  const canAssign = useAppSelector(
    (state) => User.hasPrivilegeManager(state) || User.getUserLocations(state).length > 1,
  );

  const cancel = () => {
    Keyboard.dismiss();
    dispatch(navigateBack());
  };
  const { save, isSaving } = useSave(cancel);
  const add = () => {
    Keyboard.dismiss();
    form.setDirty(true);
    if (!form.isValid) return;
    const { email, firstName, lastName, phone } = form.controls;
    save(
      addNewClient({
        email: email.value,
        firstName: firstName.value,
        lastName: lastName.value,
        phone: phone.value,
        locationID,
        trainerID,
        settings: access,
      }),
    );
  };
  const assign = () => {
    Keyboard.dismiss();
    dispatch(openAssignNewClientTo(self));
  };
  const rows = [
    { name: 'email', title: texts.email, keyboardType: 'email-address' },
    { name: 'firstName', title: texts.firstName },
    { name: 'lastName', title: texts.lastName },
    { name: 'phone', title: texts.phoneNumber, keyboardType: 'phone-pad' },
  ] as const;
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: <PrimaryText text={navbar.add} onPress={add} />,
        })}
      />
      <View style={styles.page}>
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="always">
          {rows.map(({ name, ...row }) => {
            const { value, hasError, onChangeText } = fields[name];
            return (
              <View key={name}>
                <EditableInputRow {...row} value={value} valid={!hasError} onChangeText={onChangeText} />
                <ListDivider offset={16} />
              </View>
            );
          })}
          <EditableSelectRow title="Assign To" item={assignment} editable={canAssign} onPress={assign} />
          <ListSection title={texts.options} />
          <AccessRows access={access} onChange={setAccess} titles={titles} />
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
