import { Dimensions } from 'react-native';

// The design screen is 360 by 680 points. The window is read once: turning or resizing rescales nothing.
const { width, height } = Dimensions.get('window');

export const scaledWidth = (n: number) => (width * n) / 360;
export const scaledHeight = (n: number) => (height * n) / 680;

/** Text grows by half of what the window's width would ask for, unless told otherwise. */
export const scaledFont = (n: number, factor = 0.5) => n + (scaledWidth(n) - n) * factor;
