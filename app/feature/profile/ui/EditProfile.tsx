import { Fragment, type ReactElement } from 'react';
import { Keyboard, StyleSheet, View, type KeyboardTypeOptions } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { units } from '@/base/settings/units';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKeptForm } from '@/navigation/workflow/useKept';
import { EditableInputRow } from '@/ui/components/detail/EditableInputRow';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { DATE_MODE, picker } from '@/ui/components/picker/nativeDatePicker';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { ScrollView } from '@/ui/components/scrolling';
import { formateBirthDate, formateBirthDateAPI, getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { saveUserProfile } from '../actions';
import { describeForm, findChanges, type FieldName } from '../editForm';
import { capitalizeFirstLetter, formatActivityLevel, formatDisplayFMS, formatDisplaySex } from '../fields';
import {
  formatDisplayCalendarVisibility,
  getDefaultValue,
  getPickerListByType,
  isNumberField,
  type PickerField,
} from '../pickers';
import { requireProvince } from '../places';
import { HEIGHT } from '../model';
import { formatTimezone } from '../timezones';
import { HeightInputRow } from './HeightInputRow';

interface Typing {
  editable?: boolean;
  keyboardType?: KeyboardTypeOptions;
  multiline?: boolean;
}

/** A user edits the own details, or a trainer those of a client. */
export default function EditProfile({ params: { clientId } }: ScreenProps<'EditProfile'>) {
  const ownId = useAppSelector(User.openAccountId);
  const id = clientId ?? ownId;
  const isLoaded = useAppSelector((state) => User.profileById(state, id) !== undefined);
  // A profile that arrives late fills the form anew.
  return <ProfileForm key={`${isLoaded}`} id={id} />;
}

function ProfileForm({ id }: { id: number }) {
  const dispatch = useDispatch();
  const profile = useAppSelector((state) => User.profile(state, id));
  const isTrainer = useAppSelector(User.isTrainer);
  const hasFms = useAppSelector((state) => Boolean(User.own.groupSettings(state).addons?.fms));
  const { form, fields, values, isValid, first } = useKeptForm(describeForm(profile), (texts, change) =>
    convertMeasures(texts, change, HEIGHT),
  );
  const { unitBodystats } = useAppSelector(units);
  const isOwn = useAppSelector(User.signedInId) === id;
  const isClient = !isTrainer || !isOwn;
  const isTrainersClient = isTrainer && isClient;

  const goBack = () => dispatch(navigateBack());
  const { save, isSaving } = useSave(goBack);
  const checkAndSave = () => {
    const changes = findChanges(profile, first, values);
    if (!changes) goBack();
    else if (isValid) save(saveUserProfile(id, changes, unitBodystats));
  };
  const choose = (name: FieldName, value: string | number) => {
    if (name === 'country' && value !== values.country) form.setState({ province: '' });
    form.setState({ [name]: value });
  };
  const chooseBirthday = () => {
    Keyboard.dismiss();
    picker(values.birthDate || getCurrentDate(), (date) => choose('birthDate', formateBirthDateAPI(date)), {
      mode: DATE_MODE,
      saveButtonText: texts.save,
      cancelButtonText: texts.cancel,
    });
  };

  const typed = (name: FieldName, title: string, typing: Typing = {}) => {
    const { value, isValid: valid, onChangeText } = fields[name];
    return <EditableInputRow key={name} {...{ title, value, valid, onChangeText }} {...typing} />;
  };
  const chosen = (name: PickerField, title: string, formateText?: (value: string) => string) => {
    const { value } = fields[name];
    const current = isNumberField(name) ? Number(value) : value;
    return (
      <PickerModal
        key={name}
        touchable={false}
        data={getPickerListByType(name, values.country)}
        defaultValue={getDefaultValue(name, current || null) ?? 0}
        saveButtonText={texts.save}
        cancelButtonText={texts.cancel}
        onSave={(choice) => choose(name, choice)}
      >
        <EditableSelectRow editable title={title} item={value} formateText={formateText} />
      </PickerModal>
    );
  };
  const only = (isShown: unknown, ...rows: ReactElement[]) => (isShown ? rows : []);

  const editable = profile.allowEditProfile ?? false;
  const { unitSettings } = texts;
  const rows = [
    typed('firstName', texts.firstName, { editable }),
    typed('lastName', texts.lastName, { editable }),
    typed('email', texts.email, { editable, keyboardType: 'email-address' }),
    typed('phone', texts.phoneNumber, { editable, keyboardType: 'phone-pad' }),
    typed('skypeID', texts.skype),
    ...only(
      isClient,
      <EditableSelectRow
        key="birthDate"
        editable
        title={texts.birthDate}
        item={fields.birthDate.value}
        formateText={formateBirthDate}
        onPress={chooseBirthday}
      />,
      <HeightInputRow
        key="height"
        title={texts.height}
        value={fields.height.value}
        unit={unitBodystats}
        valid={fields.height.isValid}
        onChangeText={fields.height.onChangeText}
      />,
    ),
    chosen('sex', texts.sex, formatDisplaySex),
    ...only(isClient, chosen('activeLevel', texts.activity, formatActivityLevel)),
    chosen('country', texts.country),
    ...only(requireProvince(values.country), chosen('province', texts.province)),
    typed('city', texts.city),
    ...only(
      isTrainersClient,
      chosen('unitWeight', unitSettings.weight, capitalizeFirstLetter),
      chosen('unitDistance', unitSettings.distance, capitalizeFirstLetter),
      chosen('unitBodystats', unitSettings.bodystats, capitalizeFirstLetter),
      ...only(hasFms, chosen('fmsType', texts.fms, formatDisplayFMS)),
      chosen('timezone', texts.timezone, formatTimezone),
      chosen('trainingPlanVisibleDay', texts.calendarVisibility, (days) =>
        formatDisplayCalendarVisibility(Number(days)),
      ),
    ),
    ...only(!isClient, typed('trainerBiography', texts.aboutYourself, { multiline: true })),
  ];
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerLeft: <NavbarText text={texts.cancel} onPress={goBack} />,
          headerRight: <PrimaryText text={texts.save} onPress={checkAndSave} />,
        })}
      />
      <View style={styles.page}>
        <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="always">
          {rows.map((row) => (
            <Fragment key={row.key}>
              {row}
              <ListDivider offset={16} />
            </Fragment>
          ))}
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
