import type { ReactNode } from 'react';
import { t } from '../i18n/t';
import { action, type Action } from './action';
import { AppConstants } from './constants/app';
import { log } from './log';
import { masked } from './mask';
import { getEnv } from './monitoring';
import { SessionEnded } from './session';
import type { GraphQLError, Thunk } from './types';

const HIDE_LOADER_AFTER = 500;

export interface CustomAlertParam {
  title?: string;
  desc?: string;
  primaryButtonText?: string;
  primaryButtonCallback?: () => void;
  cancelButtonText?: string;
  cancelButtonCallback?: () => void;
  [display: string]: unknown;
}

/** Says whether the busy screen covers the page, in place of the usual spinner. */
export type CustomLoader = (visible: boolean) => ReactNode;

export const bannerChanged = action<{
  payload?: { isVisible?: boolean; errorMessage?: string; isAutoHide?: boolean };
}>('SHOW_ERROR_MESSAGE');
export const loaderChanged = action<{ payload: { isVisible: boolean; customLoader: CustomLoader | null } }>(
  'SHOW_HIDE_LOADER',
);
export const alertChanged = action<{ payload: { isVisible: boolean; customAlertParam: CustomAlertParam } }>(
  'SHOW_CUSTOM_ALERT',
);

export const showErrorMessage = (isVisible = false, errorMessage = '', isAutoHide = true): Action =>
  bannerChanged({ payload: { isVisible, errorMessage, isAutoHide } });

export const showLoader = (isVisible = false, customLoader: CustomLoader | null = null): Action =>
  loaderChanged({
    payload: { isVisible, customLoader },
    ...(isVisible ? {} : { meta: { debounce: { time: HIDE_LOADER_AFTER } } }),
  });

/** Shows the app-wide alert; one that is already open is closed first, so that the new one replaces it. */
export const showCustomAlert =
  (isVisible: boolean, customAlertParam: CustomAlertParam = {}): Thunk<void> =>
  dispatch => {
    dispatch(showLoader(false));
    if (isVisible) dispatch(alertChanged({ payload: { isVisible: false, customAlertParam: {} } }));
    dispatch(alertChanged({ payload: { isVisible, customAlertParam } }));
  };

export const extraWithEnv = <E extends object>(extra: E = {} as E, level = 'error') => ({
  ...extra,
  env: getEnv(),
  level,
});

interface RequestConfig {
  method?: string;
  url?: string;
  headers?: Record<string, unknown>;
  params?: Record<string, unknown>;
  data?: unknown;
  response?: unknown;
}

/** A failed request as a command line that may be logged. */
export function requestConfigToCurl(config: RequestConfig = {}, secrets?: string[]): string {
  if (!config || Object.keys(config).length === 0) return '';
  const { method, url, headers, params, data } = config;
  const parts = [`curl -X ${method} '${url}'`];
  for (const [name, value] of Object.entries(headers ?? {})) {
    if (name.toLowerCase() !== 'authorization') parts.push(`-H '${name}: ${value}'`);
  }
  const sent = masked({ params, data }, secrets);
  if (params) parts.push(`--data-urlencode '${new URLSearchParams(sent.params)}'`);
  if (data) parts.push(`-d '${typeof data === 'string' ? sent.data : JSON.stringify(sent.data)}'`);
  return parts.join(' ');
}

/** The empty text where there is none; a message that happens to name a group of texts finds none either. */
function translation(key: string): string {
  const text: unknown = t(key, { defaultValue: false });
  return typeof text === 'string' ? text : '';
}

function cleaned(message: string): string {
  const text = message
    .replace(/GraphQL error[^]?/, '')
    .trim()
    .toLowerCase();
  return text.charAt(0).toUpperCase() + text.slice(1);
}

const textOfLabel = (label = ''): string => translation(`error.${label}`) || cleaned(label);

interface LogContext {
  level?: string;
  extraData?: any;
  [member: string]: unknown;
}

/** The text to show for a failure; writes one line to the log. */
export function SanitizeError(errors: string | readonly GraphQLError[], context: LogContext = {}): string {
  const level = context.extraData?.level || context.level || 'info';
  if (typeof errors === 'string') {
    log(`error.errorMessage: ${errors}`, context, level);
    return textOfLabel(errors);
  }
  const message = errors[0]?.message ?? '';
  const code = errors[0]?.extensions?.code ?? '';
  let key = message;
  let text = translation(`error.${key}`);
  if (!text) {
    // A look-up takes a dot for the border between a group and its key.
    key = message.replace('.', ' ');
    text = translation(`error.${key}`);
  }
  if (code) text = translation(`error.errorMessage_${code}`);
  log(code ? `error.errorMessage_${code}: ${key}` : message, context, level);
  return text || cleaned(key);
}

interface FailureReport {
  /** Whatever was caught. */
  e: any;
  extraData?: object;
  module?: string | object;
  /** Without it the failure is only logged. */
  dispatch?: ((action: any) => unknown) | null;
  customMessage?: string;
  customDescription?: string;
  buttonConfig?: CustomAlertParam;
}

/** The app's own mistake ("x is not a function"), as the engine words it: a line for the log, not for parents. */
export const isMistake = (e: any): boolean => /^(Type|Reference|Range|Syntax|URI)Error$/.test(e?.name);

/** Where every caught failure of a backend call ends: one line in the log, and at most one banner or alert. */
export function ShowErrorWithLog(
  {
    e,
    extraData = {},
    module = {},
    dispatch,
    customMessage = '',
    customDescription = '',
    buttonConfig = {},
  }: FailureReport,
  { functionName = '', fileName = null }: { functionName?: string; fileName?: string | null } = {},
): void {
  if (e instanceof SessionEnded) return;
  const errors: string | GraphQLError[] = e?.graphQLErrors?.length
    ? e.graphQLErrors
    : String(e?.message ?? '');
  const config: RequestConfig = e?.config ?? {};
  const context = {
    extraData: masked(extraData, e?.secrets),
    module,
    functionName,
    fileName,
    curl: requestConfigToCurl(config, e?.secrets),
    resp: config.response ?? {},
    req: { headers: config.headers ?? {}, url: config.url, method: config.method },
  };
  const invalidLogin = [e?.graphQLErrors?.[0]?.message, e?.message].includes(AppConstants.INVALID_LOGIN);

  if (dispatch && customMessage && (invalidLogin || customDescription)) {
    dispatch(showCustomAlert(true, { title: customMessage, desc: customDescription, ...buttonConfig }));
    SanitizeError(customMessage, context);
    return;
  }
  const text = SanitizeError(errors, context);
  dispatch?.(showErrorMessage(true, isMistake(e) ? t('error.defaultError') : text));
}
