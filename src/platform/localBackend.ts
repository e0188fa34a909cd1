/** Where the local backend answers a phone or an emulator: at the address that the build names. */
export const localBackendOrigin = (configured: string) => configured;
