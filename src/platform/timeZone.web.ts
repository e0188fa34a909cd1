/** Browsers follow the computer's time zone. */
export const hasZoneChanged = () => false;
export const restart = async () => {};
