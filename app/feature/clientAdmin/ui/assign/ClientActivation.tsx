import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { getUserLocations } from '@/feature/profile/actions';
import { getLocationName } from '@/feature/profile/fields';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { clientActivation as texts } from '@/ui/texts/clients';
import { navbar } from '@/ui/texts/dialogs';
import { profile as profileTexts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { getTrainersByLocation } from '@/feature/trainers/actions';
import { activateUser } from '../../actions';
import { clearPicker, openLocationPicker, openLocationPickerOnly } from '../../assignmentActions';
import { AccessRows } from './AccessRows';

const titles = {
  signin: texts.appAccess.title,
  signinSheet: profileTexts.moreMenu.signInAccessTitle,
  message: texts.messageOptions.title,
};

/** Where the client will belong: as it was until the trainer chooses anew. */
function useAssignment(userID: number) {
  const { locationID = null, trainerID = null } = useAppSelector((state) => User.profile(state, userID));
  const isManager = useAppSelector(User.hasPrivilegeManager);
  const self = useAppSelector(User.openAccountId);
  const picked = useAppSelector((state) => state.locationTrainerPicker);
  const [assignment, assign] = useKept('assignment', {
    location: locationID,
    trainer: isManager ? trainerID : self,
  });
  // What stands there at first was chosen for another client.
  const [last, setLast] = useState(picked);
  if (picked !== last) {
    setLast(picked);
    const { pickerLocationID, pickerTrainerID } = picked;
    if (pickerLocationID !== null)
      assign({ location: pickerLocationID, trainer: pickerTrainerID ?? assignment.trainer });
  }
  return assignment;
}

/** "Location, trainer". */
function useAssignmentText(userID: number, location: number | null, trainer: number | null) {
  const place = useAppSelector((state) => User.getUserLocations(state).find(({ id }) => id === location));
  const name = useAppSelector((state) => {
    const { trainerID, trainerName } = User.profile(state, userID);
    const listed = state.userTrainers.byLocation[location ?? NaN]?.data.find(({ id }) => id === trainer);
    const known = listed ?? User.profileById(state, trainer ?? NaN);
    return known ? User.userName(known) : trainer === trainerID ? (trainerName ?? '') : '';
  });
  return location === null ? profileTexts.notSpecified : getLocationName(place, name);
}

/** Makes a pending or deactivated client an active one. */
export default function ClientActivation({ params: { userID } }: ScreenProps<'ClientActivation'>) {
  const dispatch = useDispatch();
  const settings = useAppSelector((state) => User.profile(state, userID).settings);
  const [access, setAccess] = useKept('access', {
    enableSignin: settings?.enableSignin ?? false,
    enableMessage: settings?.enableMessage ?? false,
  });
  const { location, trainer } = useAssignment(userID);
  const assignment = useAssignmentText(userID, location, trainer);
  const isManager = useAppSelector(User.hasPrivilegeManager);
  const locationCount = useAppSelector((state) => User.getUserLocations(state).length);
  const hasTrainers = useAppSelector((state) => Boolean(state.userTrainers.byLocation[location ?? NaN]?.data.length));
  const { save: send, isSaving } = useSave(() => dispatch(navigateBack()));

  const [atOpening] = useState({ location, hasTrainers, locationCount });
  useEffect(() => {
    dispatch(clearPicker());
    if (!atOpening.hasTrainers) dispatch(getTrainersByLocation(atOpening.location));
    if (atOpening.locationCount === 0) dispatch(getUserLocations());
  }, [dispatch, atOpening]);

  const assign = () =>
    dispatch(
      isManager
        ? openLocationPicker(userID, 'activateClient')
        : openLocationPickerOnly(userID, 'activateClientToLocation'),
    );
  const save = () => {
    if (location && trainer) send(activateUser(userID, access.enableMessage, access.enableSignin, location, trainer));
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitleReplaceable: false,
          headerLeft: <BackButton disabled={isSaving} />,
          headerRight: <PrimaryText text={navbar.save} disabled={!location || !trainer || isSaving} onPress={save} />,
        })}
      />
      <View style={styles.page}>
        <ScrollView>
          <ListSection topSeparator={false} />
          <EditableSelectRow
            title={texts.assignTo}
            item={assignment}
            editable={isManager || locationCount > 1}
            onPress={assign}
          />
          <ListSection title={texts.options} />
          <AccessRows access={access} onChange={setAccess} titles={titles} />
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
