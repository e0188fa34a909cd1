/*
 * Renders the footer and the header's avatars against the app's own store and checks the texts on
 * screen. Both tests share that one store, so each dispatches the data it relies on before
 * drawing.
 */
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { childListSet } from '../features/auth/slices';
import { notificationCountLoaded } from '../features/notifications/slices';
import { store } from '../state/store';
import { ChildAvatars } from './ChildAvatars';
import { Footer } from './Footer';

const draw = (element: React.ReactElement) => render(<Provider store={store as any}>{element}</Provider>);

const routes = ['OVHomeNavigator', 'OVNotificationsNavigator'].map(name => ({ key: name, name }));
/**
 * Just the tab bar props that these tests hand to Footer, typed loosely.
 */
const tabs: any = { state: { index: 0, routes }, navigation: {}, insets: { bottom: 0 } };

test.each([
  [150, '150'],
  [0, null],
])('with %i unread notifications the badge says %p', (totalCountUnRead, badge) => {
  const value = { data: { getNotificationCount: { totalCountUnRead } } };
  store.dispatch(notificationCountLoaded({ value }));
  draw(<Footer {...tabs} />);
  // The badge holds a number, so '150' is converted, while null passes through and stands for no
  // digits on screen.
  expect(screen.queryByText(/\d/)?.props.children ?? null).toEqual(badge && Number(badge));
});

test('of four children the header shows three, the active one first', () => {
  const value = ['Ada', 'Bo', 'Cy', 'Di'].map((firstname, index) => ({
    child: { ID: index + 1, firstname },
  }));
  store.dispatch(childListSet({ value }));
  // Swapping Cy with Ada gives C, B, A, D, of which the first three remain.
  draw(<ChildAvatars activeId={3} onPress={() => {}} />);
  expect(screen.getAllByText(/^[A-Z]$/).map(({ props }) => props.children)).toEqual(['C', 'B', 'A']);
});
