import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnPhone } from '@/testing/render';
import { DraggableSectionList } from './DraggableSectionList';

test('tells each move once, and explains a section that has lost its rows', () => {
  const moves: string[] = [];
  const data = [
    { title: 'Shown', nullText: 'Nothing shown', data: [{ title: 'A' }] },
    { title: 'Hidden', nullText: 'Nothing hidden', data: [{ title: 'B' }] },
  ];
  renderOnPhone(
    <DraggableSectionList
      data={data}
      onMovedItem={({ nativeEvent: { fromSection, fromPosition, toSection, toPosition } }) =>
        moves.push(`${fromSection}.${fromPosition} > ${toSection}.${toPosition}`)
      }
    />,
  );
  const move = (title: string, actionName: 'up' | 'down') =>
    fireEvent(screen.getByRole('button', { name: `Move ${title}` }), 'accessibilityAction', {
      nativeEvent: { actionName },
    });
  const hints = () => screen.queryAllByText(/^Nothing/).map(({ props }) => props.children);

  expect(hints()).toEqual([]);
  move('A', 'up');
  move('A', 'down');
  expect(hints()).toEqual(['Nothing shown']);
  move('A', 'up');
  move('B', 'up');
  expect(hints()).toEqual(['Nothing hidden']);
  expect(moves).toEqual(['0.0 > 1.0', '1.0 > 0.0', '1.0 > 0.1']);
});
