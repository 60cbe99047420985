import type * as Android from './secureStorage';

/** A browser has no keystore, so tokens last only as long as the tab. */
export const secureStorage: typeof Android.secureStorage = {
  getItem: async (key) => sessionStorage.getItem(key),
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
};
