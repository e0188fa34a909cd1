import type { NavigatorNode } from './resolveNavigate';
import { tree } from './routes';
import { MissingScreen } from './MissingScreen';
import { notBuilt, screenOf } from './screens';

const inStacks = (node: NavigatorNode): string[] =>
  Object.entries(node.routes).flatMap(([key, child]) =>
    typeof child !== 'string' ? inStacks(child) : node.kind === 'stack' ? [key] : [],
  );

test('each route has its screen or stands among those not built, and nothing else does', () => {
  const routes = new Set([...inStacks(tree), 'PageNotFound']);
  const missing = [...routes].filter(route => screenOf(route) === MissingScreen);
  expect([...notBuilt].sort()).toEqual(missing.sort());
});
