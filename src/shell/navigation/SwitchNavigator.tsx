import {
  createNavigatorFactory,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationState,
  type ParamListBase,
  type Router,
} from '@react-navigation/native';
import { Fragment } from 'react';
import { formOf } from '../../frame/useChildOfOpening';
import { activeChild } from '../../state/selectors';
import { store } from '../../state/store';
import {
  resolveLink,
  resolveNavigate,
  restoreTabBar,
  withActiveState,
  type NavigatorNode,
} from './resolveNavigate';
import { hasAllTabs, withinReach } from './withinReach';

function lookAt({ key }: { key: string }) {
  const { child, isBegun } = formOf(key);
  return { isForChild: !child || child === activeChild(store.getState()), isBegun };
}

/** Answers every request to navigate for the whole tree; the navigators inside it leave those to this one. */
const treeRouter =
  (tree: NavigatorNode) =>
  (original: Router<any, any>): Partial<Router<any, any>> => ({
    getStateForAction(state: NavigationState, action, options) {
      const { payload } = action;
      const reach = (next?: NavigationState) => (next ? withinReach(tree, next) : null);
      if (action.type === 'OPEN_LINK')
        return reach(resolveLink(tree, state, payload.path, payload.params, lookAt));
      if (action.type === 'RESTORE_TAB_BAR') return restoreTabBar(state);
      if (action.type === 'COME_WITHIN_REACH') return reach(state);
      if (action.type === 'NAVIGATE')
        return reach(resolveNavigate(tree, state, payload.name, payload.params, lookAt));
      return original.getStateForAction(state, action, options);
    },
  });

type Moved = ReturnType<Router<any, any>['getStateForAction']>;

/** A page that lies under others by now, such as one whose answer came late, moves nothing but what it stands on. */
function moveBelow(
  state: NavigationState,
  source: string | undefined,
  move: (state: NavigationState) => Moved,
): Moved {
  const at = state.routes.findIndex(({ key }) => key === source);
  const above = at < 0 ? [] : state.routes.slice(at + 1);
  if (!above.length) return move(state);
  const next = move({ ...state, routes: state.routes.slice(0, at + 1), index: at });
  // Nothing beneath it: that is no reason to leave the tab.
  if (!next) return state;
  const routes = [...next.routes, ...above] as NavigationState['routes'];
  return { ...next, routes, index: routes.length - 1 } as NavigationState;
}

/** For the stacks and tabs inside the switch: they pass on what `treeRouter` answers. */
export const innerRouter =
  (node: NavigatorNode) =>
  (original: Router<any, any>): Partial<Router<any, any>> => ({
    getStateForAction(state, action, options) {
      if (action.type === 'NAVIGATE') return null;
      const move = (from: NavigationState) => original.getStateForAction(from, action, options);
      const next = node.kind === 'stack' ? moveBelow(state, action.source, move) : move(state);
      // The way back would end on a tab without a tab bar.
      if (node.kind === 'tabs' && next && next.index !== state.index && !hasAllTabs()) return null;
      return next && withActiveState(node, next as NavigationState);
    },
  });

type Props = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  NavigationState,
  object,
  EventMapBase,
  unknown
> & {
  tree: NavigatorNode;
};

/** Shows one of its routes at a time and no way back to the others. */
function SwitchNavigator({ tree, ...options }: Props) {
  const { state, descriptors, render } = useNavigationBuilder(
    TabRouter as any,
    {
      ...options,
      backBehavior: 'none',
      UNSTABLE_router: treeRouter(tree) as any,
    } as any,
  );
  const active = state.routes[state.index];
  return render(<Fragment key={active.key}>{descriptors[active.key].render()}</Fragment>);
}

export const createSwitchNavigator = createNavigatorFactory(SwitchNavigator);
