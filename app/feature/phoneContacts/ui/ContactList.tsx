/*
 * Lists the contacts held in the store, and turns the chosen one into a draft for the screen that
 * adds a client. It does not read the phone itself: `phoneContactsEpic` stores the contacts before
 * it navigates here. The draft travels as a navigation parameter, so choosing a contact saves
 * nothing yet.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText } from '@/navigation/bar/items';
import type { PhoneContact } from '@/platform/contacts/types';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';

/** The phone's contacts, one of whom becomes a client. */
export default function ContactList() {
  const dispatch = useDispatch();
  const contacts = useAppSelector((state) => state.contactListReducer.data);
  const trainerID = useAppSelector(User.openAccountId);
  // Only the first location is taken, and null stands for a user without any.
  const locationID = useAppSelector((state) => User.getUserLocations(state)[0]?.id ?? null);
  // Both lists must be there, though they may be empty. Only their first entries are used: a
  // contact with no email and two numbers gives an empty email and the first number.
  const choose = ({ givenName, familyName, emailAddresses, phoneNumbers }: PhoneContact) => {
    const profileDetail = {
      firstName: givenName ?? '',
      lastName: familyName ?? '',
      email: emailAddresses[0]?.email ?? '',
      phone: phoneNumbers[0]?.number ?? '',
      trainerID,
      locationID,
    };
    dispatch(navigateTo('AddClient', { profileDetail, transition: { type: 'slideHorizontal' } }));
  };
  // The placeholder text appears whenever the store holds no contacts, whether the phone has none
  // or none were read.
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: 'Select a contact',
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={() => dispatch(navigateBack())} />,
        })}
      />
      {contacts.length === 0 ? (
        <TextNullScreen type="contactList" />
      ) : (
        <FlatList
          data={contacts}
          // Contacts have no ids here, and two may share a name.
          keyExtractor={(_contact, index) => String(index)}
          renderItem={({ item }) => (
            <ListTouchable onPress={() => choose(item)}>
              <ListItem>
                <ListTitle>{`${item.givenName ?? ''} ${item.familyName ?? ''}`}</ListTitle>
              </ListItem>
            </ListTouchable>
          )}
          ListHeaderComponent={ListDivider}
          ItemSeparatorComponent={Separator}
          ListFooterComponent={ListDivider}
        />
      )}
    </View>
  );
}

/**
 * Kept outside the component so that it stays the same component type between renders; one defined
 * inline would be mounted anew each time. It may stand below its use, because it is read only when
 * the list renders.
 */
const Separator = () => <ListDivider offset={16} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
