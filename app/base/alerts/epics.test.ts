import { navigateBack } from '@/navigation/actions';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { runEpics } from '@/testing/epics';
import { errorItemNotFound, showInfo, showPromt } from './actions';
import { infoEpic, itemNotFoundEpic } from './epics';

test('effects ask for dialogs, whose buttons do what they were given', () => {
  const { dispatch } = runEpics([infoEpic]);
  const [onPress, onDelete] = [jest.fn(), jest.fn()];
  dispatch(showInfo('Saved', 'All is well', onPress));
  pressAlertButton('OK');
  dispatch(
    showPromt('Delete?', undefined, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Delete', onPress: onDelete },
    ]),
  );
  pressAlertButton('Delete');
  expect([onPress.mock.calls, onDelete.mock.calls]).toEqual([[[]], [[]]]);
  expect(alerts).toEqual([]);
});

test('an item that is gone is told, and left if it was being opened', () => {
  const { dispatch, types } = runEpics([infoEpic, itemNotFoundEpic]);
  dispatch(errorItemNotFound());
  expect(types()).not.toContain(navigateBack.type);
  dispatch(errorItemNotFound('Cannot find workout. Entry may have been deleted.', true));
  expect(alerts).toMatchObject([
    { title: 'Unable to retrieve data', message: '' },
    { title: 'Unable to retrieve data', message: 'Cannot find workout. Entry may have been deleted.' },
  ]);
  expect(types()).toContain(navigateBack.type);
});
