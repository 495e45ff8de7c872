/*
 * Runs the contacts epic against scripted people, then against an error, and checks the busy mark,
 * the order of names and the outcome.
 */
import { isBusy } from '@/base/busy/useIsBusy';
import { navigateTo } from '@/navigation/actions';
import { contacts } from '@/platform/contacts/index.scripted';
import type { PhoneContact } from '@/platform/contacts/types';
import { runEpics } from '@/testing/epics';
import { openContactList } from './actions';
import { phoneContactsEpic } from './epics';
import { READING_CONTACTS } from './model';

const person = (givenName: string, familyName: string) => ({ givenName, familyName }) as PhoneContact;

test('the contacts come by name, whatever their capitals; a failure is told', async () => {
  // The two Beas differ in their capital: by plain character codes "Bea" would come before "bea",
  // so Arnold stands ahead of Lindqvist only if case is ignored.
  contacts.people = [person('Bea', 'Lindqvist'), person('bea', 'Arnold'), person('Al', 'Zhou')];
  const { dispatch, getState, types } = runEpics([phoneContactsEpic]);
  const open = async () => {
    dispatch(openContactList());
    expect(isBusy(getState(), READING_CONTACTS)).toBe(true);
    await new Promise(setImmediate);
    expect(isBusy(getState(), READING_CONTACTS)).toBe(false);
    // The outcome is the last action but one, as another follows it.
    return types().at(-2);
  };
  expect(await open()).toBe(navigateTo.type);
  const names = () => getState().contactListReducer.data.map(({ familyName }) => familyName);
  expect(names()).toEqual(['Zhou', 'Arnold', 'Lindqvist']);

  contacts.people = new Error();
  expect(await open()).toBe('SHOW_INFO');
  // A failed reading keeps the contacts from before.
  expect(names()).toHaveLength(3);
});
