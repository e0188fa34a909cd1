/*
 * Works out from an alert's checkboxes, dates and flags whether its primary button is disabled,
 * and in which colour.
 */
import { baseStyles, SharedConfig } from '../theme';
import type { CustomAlertParam } from './CustomAlert';

/** Whether the primary button takes a press, and its colour while it doesn't. */
export function alertPrimaryState(alert: CustomAlertParam): { disabled: boolean; color?: string } {
  const { scheduleCheckboxValue: scheduled, expiryCheckboxValue: expires } = alert;
  // A ticked checkbox blocks until both its date and its time are there.
  const blocked =
    alert.customDisable ||
    (alert.disableAnnouncementBtn && !scheduled && !expires) ||
    (scheduled && !(alert.scheduleDate && alert.scheduleTime)) ||
    (expires && !(alert.expiryDate && alert.expiryTime));
  // With `disableAnnouncementBtn`, a block counts only if `saveScheduleCheckboxValue` is set too.
  const disabled = !!blocked && (!alert.disableAnnouncementBtn || !!alert.saveScheduleCheckboxValue);
  if (!disabled) return { disabled };
  const faded = `${SharedConfig.Colors.primaryTextColor}40`;
  return { disabled, color: alert.customDisable ? faded : baseStyles.textGreyColor };
}
