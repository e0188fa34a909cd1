/*
 * Holds the state of the error banner, the custom alert and the loader, each changed by one action
 * from the errors module. A change builds the slice from the payload alone and keeps nothing of
 * what was shown before. The banner fills in what the payload leaves out, and isAutoHide then
 * becomes false although it starts as true.
 */
import {
  alertChanged,
  bannerChanged,
  loaderChanged,
  type CustomAlertParam,
  type CustomLoader,
} from '../core/errors';
import { on, slice } from './slice';

/**
 * Gives the alert callbacks that can be called before one was ever shown. An action's
 * customAlertParam replaces them without filling gaps.
 */
const nothing = () => {};

/** What lies above every screen. None of it outlives the app. */
export const overlays = {
  error: slice<{ isVisible: boolean; errorMessage: string; isAutoHide: boolean }>({
    initial: { isVisible: false, errorMessage: '', isAutoHide: true },
    on: [
      on(bannerChanged, (_, { payload = {} }) => ({
        isVisible: payload.isVisible ?? false,
        errorMessage: payload.errorMessage ?? '',
        isAutoHide: payload.isAutoHide ?? false,
      })),
    ],
    stored: false,
  }),

  customAlert: slice<{ isVisible: boolean; customAlertParam: CustomAlertParam }>({
    initial: {
      isVisible: false,
      customAlertParam: {
        title: '',
        desc: '',
        primaryButtonText: '',
        cancelButtonText: '',
        primaryButtonCallback: nothing,
        cancelButtonCallback: nothing,
      },
    },
    on: [
      on(alertChanged, (_, { payload }) => ({
        isVisible: payload.isVisible,
        customAlertParam: { ...payload.customAlertParam },
      })),
    ],
    stored: false,
  }),

  loader: slice<{ isVisible: boolean; customLoader: CustomLoader | null }>({
    initial: { isVisible: false, customLoader: null },
    on: [on(loaderChanged, (_, { payload }) => ({ ...payload }))],
    stored: false,
  }),
};
