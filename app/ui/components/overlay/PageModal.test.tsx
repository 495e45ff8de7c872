import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { renderOnPhone } from '@/testing/render';
import { PageModal } from './PageModal';
import { PortalHost } from './portal';

const steps: string[] = [];
function Field() {
  useEffect(() => void steps.push('field'), []);
  return null;
}
const draw = (visible: boolean) => (
  <>
    <PageModal label="Note" visible={visible} onRequestClose={() => undefined}>
      <Field />
    </PageModal>
    <PortalHost />
  </>
);

test('a page closes the keyboard of the one below, not that of its own field', () => {
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void steps.push('closed'));
  const { rerender } = renderOnPhone(draw(false));
  expect(steps).toEqual([]);
  rerender(draw(true));
  expect(steps).toEqual(['closed', 'field']);
});
