const PREFIX = 'device:';

/** In a browser each tab is a phone of its own: two that shared a storage would ask for one parent's child as another. */
export const deviceStorage = {
  getItem: async (key: string): Promise<string | null> => sessionStorage.getItem(PREFIX + key),
  setItem: async (key: string, value: string): Promise<void> => sessionStorage.setItem(PREFIX + key, value),
  removeItem: async (key: string): Promise<void> => sessionStorage.removeItem(PREFIX + key),
  getAllKeys: async (): Promise<readonly string[]> =>
    Object.keys(sessionStorage)
      .filter(key => key.startsWith(PREFIX))
      .map(key => key.slice(PREFIX.length)),
  multiRemove: async (keys: readonly string[]): Promise<void> =>
    keys.forEach(key => sessionStorage.removeItem(PREFIX + key)),
};
