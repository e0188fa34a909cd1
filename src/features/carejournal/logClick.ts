import { recordUserAction } from '../../platform/monitoring';

/** Tells the monitoring service what the parent did. */
export const logClick = (actionName = '', button_name = '', screen_name = '', filter_value = '') =>
  recordUserAction(actionName, button_name, { filter_value, button_name, screen_name });
