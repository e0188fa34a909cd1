import { Platform, type Role } from 'react-native';
import { asInBrowsers } from './asInBrowsers';

/** What has one of these roles would be read out as a mere text: the phone knows none of them. */
const unheardOf: Role[] = Platform.select({
  ios: ['tab', 'option', 'menuitem', 'combobox'],
  android: ['option'],
  default: [],
});

/** What a control is, and whether it is pressed in, as the system's screen reader understands it. */
export const spokenControl = (role: Role, isPressed?: boolean) => ({
  role: unheardOf.includes(role) ? 'button' : role,
  [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isPressed,
  ...asInBrowsers,
});

/**
 * For a picture that tells something. An iPhone stops only at what is `accessible`; an Android would then take it out of
 * the row that it stands in.
 */
export const sign = (label: string) => ({
  role: 'img' as const,
  'aria-label': label,
  ...(Platform.OS === 'ios' && { accessible: true }),
});
