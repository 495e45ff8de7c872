import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from './Button';
import { Label, toFontStyle, type FontWeightName } from './Label';
import { defaultThemeData } from '../theme/model';

test.each<[style: Parameters<typeof toFontStyle>[0], property: FontWeightName, family: string]>([
  [undefined, 'medium', 'BrandonText-Medium'],
  [{ fontWeight: '600' }, 'regular', 'BrandonText-Regular'],
  [{ fontWeight: '600' }, 'bold', 'BrandonText-Bold'],
  [{ fontWeight: 'bold' }, 'regular', 'BrandonText-Bold'],
  [[{ fontWeight: 'bold' }, { fontWeight: '500' }], 'regular', 'BrandonText-Medium'],
  [{ fontFamily: 'Other', fontWeight: 400 }, 'bold', 'BrandonText-Regular'],
])('a text with %j and "%s" is drawn in %s', (style, property, family) => {
  expect(StyleSheet.flatten(toFontStyle(style, property))).toEqual({ fontFamily: family });
});

test('a primary button keeps the colours of the theme and ignores presses while disabled', async () => {
  const onPress = jest.fn();
  const button = (disabled: boolean) => (
    <PrimaryButton text="Save" onPress={onPress} disabled={disabled} buttonStyle={{ backgroundColor: 'red' }}>
      <Label>icon</Label>
    </PrimaryButton>
  );
  render(button(true));
  await userEvent.press(screen.getByRole('button', { name: /Save/ }));
  expect(onPress).not.toHaveBeenCalled();
  screen.rerender(button(false));
  await userEvent.press(screen.getByRole('button', { name: /Save/ }));
  expect(onPress).toHaveBeenCalledTimes(1);
  const body = screen.getByText('Save').parent?.parent?.parent;
  expect(StyleSheet.flatten(body?.props.style).backgroundColor).toBe(defaultThemeData.buttons.primary.backgroundColor);
});
