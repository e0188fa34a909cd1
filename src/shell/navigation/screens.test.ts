import type { useNavigation } from '@react-navigation/native';
import { registered } from '../../core/registry';
import type { NavigatorNode } from './resolveNavigate';
import { tree } from './routes';
import { screenOf } from './screens';

const inStacks = (node: NavigatorNode): string[] =>
  Object.entries(node.routes).flatMap(([key, child]) =>
    typeof child !== 'string' ? inStacks(child) : node.kind === 'stack' ? [key] : [],
  );

test('each route has its screen', () => {
  expect(inStacks(tree).filter(route => !screenOf(route))).toEqual([]);
});

/** Never runs: `npm run types` fails as soon as the compiler lets one of these pass. */
export function refused(navigation: ReturnType<typeof useNavigation>) {
  // @ts-expect-error no such screen
  navigation.navigate('Helth');
  // @ts-expect-error no such screen
  registered.navigate('Helth');
  // @ts-expect-error which chat?
  navigation.navigate('GroupChannel');
  // @ts-expect-error which chat?
  registered.navigate('GroupChannel', { showTabBar: false });
  // @ts-expect-error the day is a text
  navigation.navigate('ClassAttendance', { CIDate: 20240131 });
  // @ts-expect-error the way back is a screen, too
  navigation.navigate('Health', { backNavigation: 'Menu' });
}
