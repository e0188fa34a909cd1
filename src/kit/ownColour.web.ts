/** Browsers draw a text without a colour in black. */
export const useOwnColour = () => undefined;
