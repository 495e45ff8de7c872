import { Linking } from 'react-native';
import type * as Phone from './index';

test('who cancels a call that an iPhone asks about hears of no failure', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Unable to open URL'));
  // Not the one that stands in for it in all other tests.
  const { openLink } = jest.requireActual<typeof Phone>('./index.ts');
  await expect(openLink('tel:+441174960110')).resolves.toBeUndefined();
  await expect(openLink('maps:0,0')).rejects.toThrow('Unable to open URL');
});
