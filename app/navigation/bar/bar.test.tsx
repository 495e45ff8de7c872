import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { stored } from '@/platform/files/index.scripted';
import { Label } from '@/ui/components/Label';
import { defaultThemeData, type Theme } from '@/ui/theme/model';
import { ThemeContext } from '@/ui/theme/theme';
import { renderWithStore } from '@/testing/render';
import { clientAccount, trainerAccount, type StateParts } from '@/testing/state';
import { Badge, Type } from './Badge';
import { navbarImages } from './barImages';
import { Header } from './Header';
import { BackButton, NavbarButton, NavbarItem, NavbarText } from './items';
import { LeftNavbarItems, RightNavbarItems } from './NavbarItems';

const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('a disabled bar takes the touches from its items, not the way out', async () => {
  const onPress = jest.fn();
  const named = (name: string) => () => onPress(name);
  renderWithStore(
    <Header
      disabled
      headerLeft={<BackButton onPress={named('back')} />}
      headerRight={
        <>
          <NavbarItem icon={navbarImages.search} label="Search" onPress={named('search')} />
          <NavbarText text="EDIT all" onPress={named('edit')} />
          <NavbarButton text="Join" onPress={named('join')} />
        </>
      }
    />,
  );
  for (const name of ['Back', 'Search', 'Edit all', 'Join']) await press(name);
  expect(onPress.mock.calls).toEqual([['back'], ['join']]);
});

describe('in place of the title', () => {
  const withLogo = (uri: string, more: Partial<Theme> = {}): Theme => ({
    ...defaultThemeData,
    ...more,
    appBar: { ...defaultThemeData.appBar, logo: { uri } },
  });
  const draw = (theme: Theme, header: ReactElement = <Header headerTitle="Goals" />) =>
    renderWithStore(<ThemeContext value={theme}>{header}</ThemeContext>);

  test.each<[string, Theme, string | undefined]>([
    ['the bar’s own logo', withLogo('bar.png', { groupLogoUri: 'any.png' }), 'bar.png'],
    ['the general logo of a business without one', withLogo('', { groupLogoUri: 'any.png' }), 'any.png'],
    ['nothing where there is no logo', withLogo(''), undefined],
    ['nothing where the bar has none', { ...defaultThemeData, groupLogoUri: 'any.png' }, undefined],
  ])('%s', (_name, theme, uri) => {
    draw(theme);
    const images = screen.root.findAll((node) => node.props.source?.uri !== undefined);
    expect(images[0]?.props.source.uri).toBe(uri);
    expect(screen.queryByText('Goals') === null).toBe(uri !== undefined);
  });

  test('a logo that the phone has kept, also when its address has run out', async () => {
    stored.add('/cache/photos/photos/https-gym-example-logo.jpg');
    const topBarLogoUrl = 'https://gym.example/logo';
    draw(withLogo(topBarLogoUrl, { topBarLogoUrl }));
    const logo = await screen.findByLabelText('Logo');
    expect(logo.props.source.uri).toBe('file:///cache/photos/photos/https-gym-example-logo.jpg');
  });

  test('no logo, where the title must stay', () => {
    draw(withLogo('bar.png'), <Header headerTitle={<Label>Goals</Label>} headerTitleReplaceable={false} />);
    expect(screen.getByText('Goals')).toBeOnTheScreen();
  });
});

test.each([
  [0, Type.navBar, '', 10, 10],
  [0, undefined, '', 18, 18],
  [42, Type.tabBar, '42', 24, 14],
  [100, Type.userGroups, '99+', 54, 26],
])('a badge of %d (%s) says "%s"', (count, type, text, width, height) => {
  render(<Badge count={count} {...(type && { type })} />);
  expect(StyleSheet.flatten(screen.root.props.style)).toMatchObject({ width, height });
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(text ? [text] : []);
});

const showing = (key: string) => ({ index: 1, routes: ['Other', key].map((name) => ({ key: name, routeName: name })) });
const client = (key: string): StateParts => ({ user: clientAccount, mainScreenNav: { client: showing(key) } });
const trainer = (key: string): StateParts => ({ user: trainerAccount, mainScreenNav: { trainer: showing(key) } });
const inSession = (key: string): StateParts => ({
  user: trainerAccount,
  session: { userid: 21 },
  mainScreenNav: { clientSession: showing(key), trainer: showing('Overview') },
});

test.each<[string, StateParts, string[]]>([
  ['a calendar', client('Calendar'), ['Today', 'Refresh']],
  ['appointments', trainer('Appts'), ['Today', 'Refresh']],
  ['a trainer’s messages', trainer('Messenger'), ['New message']],
  ['a client’s messages', client('Messenger'), []],
  ['clients', trainer('Clients'), ['Filter']],
  ['a dashboard', client('Dash'), ['Notifications']],
  [
    'a dashboard with news',
    { ...client('Dash'), userSettings: { 21: { hasNewNotification: true } } },
    ['Notifications, new'],
  ],
  ['a dashboard inside a client’s account', inSession('Dash'), []],
  ['no tab yet', { user: clientAccount }, []],
])('the bar of %s', (_name, state, expected) => {
  renderWithStore(<RightNavbarItems />, state);
  expect(buttons()).toEqual(expected);
});

test('clients cannot be filtered while a name is searched', async () => {
  const appliedFilter = { location: 3, tag: 'notSetup', view: 'activeClient' as const };
  renderWithStore(<RightNavbarItems />, { ...trainer('Clients'), clientList: { appliedFilter, searchTerm: 'Ann' } });
  expect(screen.getByRole('button', { name: 'Filter' })).toBeDisabled();
  const { color, disabledColor } = defaultThemeData.filterBadge;
  expect(color).not.toBe(disabledColor);
  expect(StyleSheet.flatten(screen.getByText('2').props.style)).toMatchObject({ color: disabledColor });
});

test('only a trainer who was in a client’s account can switch', () => {
  const cachedUserId = 21;
  const draw = (state: StateParts) => renderWithStore(<LeftNavbarItems onPress={jest.fn()} />, state);
  draw({ user: clientAccount, session: { cachedUserId } });
  draw({ user: trainerAccount });
  expect(buttons()).toEqual([]);
  draw({ user: trainerAccount, session: { cachedUserId } });
  expect(buttons()).toEqual(['Switch account']);
});
