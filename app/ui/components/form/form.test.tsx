import { act, renderHook } from '@testing-library/react-native';
import { isNotEmpty, lessThan } from '../../format/validators';
import { buildForm } from './form';
import { useForm } from './useForm';

const build = () => {
  const onChange = jest.fn();
  const form = buildForm({ firstName: ['', [isNotEmpty]], weight: [70, [lessThan(300)]], note: [''] }, onChange);
  return { form, onChange };
};

test('typing makes a field dirty for good, and tells the values', () => {
  const { form, onChange } = build();
  expect([form.isValid, form.isDirty, form.formState]).toEqual([
    false,
    false,
    { firstName: '', weight: '70', note: '' },
  ]);
  expect(onChange).not.toHaveBeenCalled();
  const { onChangeText } = form.controls.firstName.textInputProps;
  onChangeText('A');
  expect(onChange.mock.calls).toEqual([[{ firstName: 'A', weight: '70', note: '' }]]);
  expect([form.isValid, form.isDirty]).toEqual([true, true]);
  onChangeText('');
  form.setState({ firstName: 'B' }, false);
  expect([form.controls.firstName.isDirty, form.controls.note.isDirty]).toEqual([true, false]);
});

test.each([
  [72.5, '72.5'],
  [3, '3'],
  [0, '0'],
  [NaN, ''],
  [null, ''],
  [undefined, ''],
])('a value %p becomes "%s"', (value, text) => {
  const { form, onChange } = build();
  form.setState({ weight: value, unknown: 1 } as { weight: typeof value });
  expect(form.controls.weight.value).toBe(text);
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('a disabled field is left out, and comes back with its value', () => {
  const { form, onChange } = build();
  form.setDisabled(['firstName']);
  expect([form.isValid, form.formState]).toEqual([true, { weight: '70', note: '' }]);
  form.setState({ firstName: 'A' }, true);
  expect(form.isDirty).toBe(false);
  form.setDisabled(['firstName'], false);
  expect(form.formState.firstName).toBe('A');
  expect(onChange).toHaveBeenCalledTimes(4);
});

test('a screen draws what its form says now', () => {
  const { result } = renderHook(() => useForm({ firstName: ['', [isNotEmpty]] }));
  expect(result.current).toMatchObject({ isValid: false, fields: { firstName: { hasError: false } } });
  act(() => result.current.form.setDirty(true));
  expect(result.current.fields.firstName.hasError).toBe(true);
  act(() => result.current.fields.firstName.onChangeText('A'));
  expect(result.current).toMatchObject({ isValid: true, values: { firstName: 'A' } });
});
