/**
 * For a field of several lines in a page that scrolls. It grows with its text: an iPhone moves the page above the keyboard
 * only for a field that doesn't scroll by itself.
 */
export const longText = { multiline: true, scrollEnabled: false };
