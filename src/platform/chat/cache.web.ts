/** In a browser the client keeps a database of its own, and clears it itself. */
export const chatCache = () => undefined;
export const clearChatCache = async () => {};
