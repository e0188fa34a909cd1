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
