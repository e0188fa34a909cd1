/*
 * Replaces each overlay's whole record on every action, without looking at the held one, so a
 * member that the payload omits falls back to a default or vanishes. Hiding thus also clears the
 * message or the custom loader.
 */
import type { Loose, Slice } from './slice';

interface ErrorBanner {
  isVisible: boolean;
  errorMessage: string;
  isAutoHide: boolean;
}

/**
 * Gives the alert's buttons something to call before the first alert. A shown alert replaces all
 * parameters, so a callback that its payload omits is undefined, not this function.
 */
const nothing = () => {};

/** What lies above every screen. None of it outlives the app. */
export const overlays = {
  error: {
    initial: { isVisible: false, errorMessage: '', isAutoHide: true },
    on: {
      // An omitted `isAutoHide` becomes false here, though the slice starts with true.
      SHOW_ERROR_MESSAGE: (_, { payload }) => ({
        isVisible: payload?.isVisible ?? false,
        errorMessage: payload?.errorMessage ?? '',
        isAutoHide: payload?.isAutoHide ?? false,
      }),
    },
    stored: false,
  } as Slice<ErrorBanner>,

  customAlert: {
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
    on: {
      SHOW_CUSTOM_ALERT: (_, { payload }) => ({
        isVisible: payload?.isVisible ?? false,
        customAlertParam: { ...payload?.customAlertParam },
      }),
    },
    stored: false,
  } as Slice<{ isVisible: boolean; customAlertParam: Loose }>,

  loader: {
    initial: { isVisible: false, customLoader: null },
    on: {
      SHOW_HIDE_LOADER: (_, { payload }) => ({
        isVisible: payload?.isVisible ?? false,
        customLoader: payload?.customLoader ?? null,
      }),
    },
    stored: false,
  } as Slice<{ isVisible: boolean; customLoader: any }>,
};
