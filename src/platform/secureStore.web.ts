/** A browser has no store for secrets: they last as long as the tab, and never reach the disk of a shared computer. */
export const secureStore = {
  getItem: async (key: string): Promise<string | null> => sessionStorage.getItem(key),
  setItem: async (key: string, value: string): Promise<void> => sessionStorage.setItem(key, value),
  removeItem: async (key: string): Promise<void> => sessionStorage.removeItem(key),
};

export const installation = undefined as (() => Promise<string>) | undefined;
