/** A browser asks by itself when an ability is first used. */
export const askPermission = async (_permission: string): Promise<'granted' | 'denied' | 'never_ask_again'> =>
  'granted';
