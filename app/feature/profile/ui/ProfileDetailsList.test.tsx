import { render, screen } from '@testing-library/react-native';
import type { UserProfile } from '../model';
import { ProfileDetailsList } from './ProfileDetailsList';

const units = { unitBodystats: 'inches', unitDistance: 'miles', unitWeight: 'lbs' };
const ann: UserProfile = {
  email: 'ann@example.com',
  height: 70,
  trainerBiography: 'I lift.',
  settings: { units: { bodystats: 'cm', distance: 'km', weight: 'kg' }, fmsType: 'modified' },
};

test.each([
  ['a client', {}, ['5 ft 10 in', 'Body Stats (Inches)'], ['Added On', 'I lift.', 'Modified', 'Province']],
  ['a trainer', { isTrainerProfile: true }, ['I lift.', 'Body Stats (Inches)'], ['Birthday', 'Height', 'Added On']],
  [
    "a client's trainer",
    { isTrainer: true },
    ['5 ft 10 in', 'Body Stats (Cm)', 'Modified', 'Not setup yet'],
    ['I lift.'],
  ],
])('%s reads what concerns them', (_, viewer, shown, hidden) => {
  render(<ProfileDetailsList profile={ann} units={units} {...viewer} />);
  for (const text of shown) expect(screen.getByText(text, { exact: false })).toBeTruthy();
  for (const text of hidden) expect(screen.queryByText(text, { exact: false })).toBeNull();
});
