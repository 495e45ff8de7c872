import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { readContacts } from '@/platform/contacts';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { clientList as texts } from '@/ui/texts/clients';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { openContactList } from '@/feature/phoneContacts/actions';
import { LOADINGTYPE, updateLoadingByType } from '@/feature/clients/listActions';
import { sortPhoneContacts } from '@/feature/phoneContacts/model';
import { clientListMenuImages } from './menuImages';
import { SmallMenu } from './SmallMenu';

/** Brings a trainer new clients. */
export function ClientListMenu({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const dispatch = useDispatch();
  const trainerID = useAppSelector((state) => User.openAccountId(state));
  const locationID = useAppSelector((state) => User.getUserLocations(state)[0]?.id ?? null);
  const addClient = () => {
    const profileDetail = { firstName: '', lastName: '', email: '', phone: '', trainerID, locationID };
    dispatch(navigateTo('AddClient', { profileDetail, transition: { type: 'slideHorizontal' } }));
    onClose();
  };
  const setLoading = (isLoading: boolean) => dispatch(updateLoadingByType(LOADINGTYPE.FULL_SCREEN, isLoading));
  const importContact = () => {
    onClose();
    requestPermission.request('contacts', () => {
      setLoading(true);
      readContacts()
        .finally(() => setLoading(false))
        .then(
          (people) => dispatch(openContactList(sortPhoneContacts(people), 'slideHorizontal')),
          () => dispatch(showInfo('', dialogs.errorRetrieve)),
        );
    });
  };
  return (
    <SmallMenu
      isOpen={isOpen}
      onClose={onClose}
      items={[
        {
          title: texts.addMenu.addNewClient,
          icon: clientListMenuImages.addNewClient,
          circleColor: colors.lightBlue,
          onPress: addClient,
        },
        {
          title: texts.addMenu.importContact,
          icon: clientListMenuImages.importContact,
          circleColor: colors.green2,
          onPress: importContact,
        },
      ]}
    />
  );
}
