import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { clientList as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import * as User from '@/base/account/selectors';
import { openContactList } from '@/feature/phoneContacts/actions';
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
  const importContact = () => {
    onClose();
    requestPermission.request('contacts', () => dispatch(openContactList()));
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
