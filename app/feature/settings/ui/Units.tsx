/*
 * Lets the user pick units of weight, distance and body measurements, and saves them together on
 * leaving. Picks are laid over the units in the store, so a field that was not picked follows the
 * store while the page is open. The back button compares the two: it saves and then leaves when
 * something differs, and leaves at once when nothing does.
 */
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import type { UserSettings } from '@/base/settings/model';
import { units as unitsOf } from '@/base/settings/units';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { useKeptFields } from '@/navigation/workflow/useKept';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useAppSelector } from '@/ui/store';
import { saveUserUnits } from '../actions';
import { Choices, SettingsPage } from './SettingsPage';

/**
 * Each field is both the key under which a pick is kept and the name under which it is saved.
 */
const SECTIONS = [
  {
    title: 'WEIGHT',
    field: 'unitWeight',
    choices: [
      { name: 'Lbs', value: 'lbs' },
      { name: 'Kg', value: 'kg' },
    ],
  },
  {
    title: 'DISTANCE',
    field: 'unitDistance',
    choices: [
      { name: 'Miles', value: 'miles' },
      { name: 'Km', value: 'km' },
    ],
  },
  {
    title: 'BODY MEASUREMENTS',
    field: 'unitBodystat',
    choices: [
      { name: 'Inches', value: 'inches' },
      { name: 'Cm', value: 'cm' },
    ],
  },
] as const;

/**
 * In which units the user measures. The bar's arrow saves them; when that fails, the page stays and it can be pressed
 * again. Any other way back drops them.
 */
export default function Units({ params: { title = 'Units' } }: ScreenProps<'Units'>) {
  const dispatch = useDispatch();
  const userid = useAppSelector(User.signedInId);
  const { unitWeight, unitDistance, unitBodystats } = useAppSelector(unitsOf);
  // The selector says unitBodystats, but the saved setting is unitBodystat, so the name is changed
  // here to match the sections.
  const current = { unitWeight, unitDistance, unitBodystat: unitBodystats };
  // The others may change on another device meanwhile.
  const [chosen, choose] = useKeptFields('picked', current);
  const leave = () => dispatch(navigateBack());
  const { save, isSaving } = useSave(leave);
  const goBack = () => {
    // Compares values and not presses, so going from kg to lbs and back to kg saves nothing.
    const isChanged = SECTIONS.some(({ field }) => chosen[field] !== current[field]);
    if (isChanged) save(saveUserUnits({ userid, userSettings: chosen as UserSettings }));
    else leave();
  };
  return (
    <>
      <SettingsPage title={title} onBack={goBack}>
        {SECTIONS.map(({ title: heading, field, choices }) => (
          <Choices
            key={field}
            title={heading}
            choices={choices}
            isChosen={(unit) => unit === chosen[field]}
            onChoose={(unit) => choose({ [field]: unit })}
          />
        ))}
      </SettingsPage>
      <LoadingOverlay inProgress={isSaving} />
    </>
  );
}
