import type { Middleware } from 'redux';
import { setAuthToken } from '../core/storage';
import type { Action } from '../core/action';
import { fetchedDropped, loggedOut, tokenReceived } from './coreSlices';
import { forgetRequests, isLateReply } from './requests';
import { activeChild } from './selectors';

/** Holds an action back for the time that it asks for; a newer one of its type takes its place. */
export const debounce: Middleware = () => {
  const waiting: Record<string, ReturnType<typeof setTimeout>> = {};
  return next => action => {
    const { type, meta } = action as Action;
    if (!meta?.debounce) return next(action);
    clearTimeout(waiting[type]);
    waiting[type] = setTimeout(() => next(action), meta.debounce.time);
    return action;
  };
};

export const thunk: Middleware =
  ({ dispatch, getState }) =>
  next =>
  action =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

export const dropLateReplies: Middleware =
  ({ getState }) =>
  next =>
  action => {
    // A later page that is on its way would stand alone in the emptied list.
    if ([loggedOut.type, fetchedDropped.type].includes((action as Action).type)) forgetRequests();
    return isLateReply(action as Action, activeChild(getState())) ? action : next(action);
  };

/** The next request reads the token from storage, which keeps the order of the calls. */
export const storeToken: Middleware = () => next => action => {
  const { type, value } = action as ReturnType<typeof tokenReceived>;
  if (type === tokenReceived.type && value) void setAuthToken(value);
  return next(action);
};
