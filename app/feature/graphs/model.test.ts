import { toUserUnits } from '@/core/units';
import { dropDownMenuData, getGraphUnit, getTabByType } from './model';

test('the menu leads to the graphs of the same family', () => {
  const sizes = (page: string) => dropDownMenuData(page).map(({ title, data }) => `${title} ${data.length}`);
  const body = ['Biometrics 7', 'Body Measurements 13', 'Calipers 8', 'Steps 1', 'Sleep 1'];
  expect([sizes('bodystats'), sizes('step'), sizes('fms')]).toEqual([body, body, ['FULL FMS 11', 'MODIFIED FMS 12']]);
});

test.each([
  ['neck', 'measurements', 'inches'],
  ['bodyweight', 'biometrics', 'lbs'],
  ['bmi', 'biometrics', ''],
  ['caliperthigh', 'calipers', 'mm'],
  ['totalscore', 'modified', ''],
  ['forwardReachLeft', 'modified', 'inches'],
  ['unknown', null, ''],
])('%s belongs to %s and is measured in "%s"', (type, tab, unit) => {
  const units = toUserUnits({ unitBodystat: 'inches', unitWeight: 'lbs' });
  expect([getTabByType(type), getGraphUnit(tab ?? '', type, units)]).toEqual([tab, unit]);
});
