import { credentials, kept } from '@/platform/credentials/index.scripted';
import { items, storage } from '@/platform/storage/index.scripted';
import { keepApart } from './credentials';

const store = keepApart(storage, credentials, 'token');
const item = { 1: { unit: 'kg', token: 'secret' }, 2: { unit: 'lbs' }, inProgress: false };

test('the credential is never in the item, and comes back with it', () => {
  store.set('settings', JSON.stringify(item));
  expect(items.get('settings')).not.toContain('secret');
  expect(JSON.parse(store.get('settings') ?? '')).toEqual(item);

  // After a reinstallation the keychain may still hold what belongs to nobody.
  items.clear();
  expect(store.get('settings')).toBeNull();

  store.set('settings', '{}');
  expect(kept.size).toBe(0);
});

test('an unreadable keychain costs only the credential', () => {
  const get = () => {
    throw new Error('locked');
  };
  const locked = keepApart(storage, { ...credentials, get }, 'token');
  store.set('settings', JSON.stringify(item));
  expect(JSON.parse(locked.get('settings') ?? '')).toMatchObject({ 1: { unit: 'kg' } });
});
