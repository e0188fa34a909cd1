/** A browser gets no push messages: there is no token, and so nothing to register. */
export const registerForPush = async () => {};
export const isPushAllowed = async () => false;
export const askForPush = async () => {};
export const getPushToken = async () => '';
export const getApnsToken = async () => '';
