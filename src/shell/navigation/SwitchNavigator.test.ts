/*
 * Checks that an action from a page lying under others changes the stack only up to that page.
 * Every case starts from Menu, Form, Page and runs through the inner router around the library's
 * own.
 */
import { CommonActions, StackActions, StackRouter, type NavigationState } from '@react-navigation/native';
import { innerRouter } from './SwitchNavigator';

const names = ['Menu', 'Form', 'Sent', 'Page'];
const options = { routeNames: names, routeParamList: {}, routeGetIdList: {} };
const router = innerRouter({ kind: 'stack', routes: Object.fromEntries(names.map(name => [name, name])) })(
  StackRouter({}),
);
/**
 * Keys equal the names, so a case can give its source page by name.
 */
const stack = (...open: string[]) =>
  ({
    ...StackRouter({}).getInitialState(options),
    routes: open.map(name => ({ key: name, name })),
    index: open.length - 1,
  }) as NavigationState;

// `replace` from Form works on Menu and Form alone, giving Menu and Sent; Page is then put back on
// top.
test.each([
  [StackActions.replace('Sent'), 'Form', 'Menu Sent Page'],
  [StackActions.popTo('Menu'), 'Form', 'Menu Page'],
  [CommonActions.goBack(), 'Form', 'Menu Page'],
  [CommonActions.goBack(), 'Menu', 'Menu Form Page'],
  [CommonActions.goBack(), 'Page', 'Menu Form'],
  [StackActions.popToTop(), 'Page', 'Menu'],
])('%j of the page "%s" leaves what was opened above it', (action, source, expected) => {
  const next = router.getStateForAction!(
    stack('Menu', 'Form', 'Page'),
    { ...action, source },
    options as never,
  );
  expect(next?.routes.map(({ name }: { name: string }) => name).join(' ')).toBe(expected);
  expect(next?.index).toBe(next!.routes.length - 1);
});
