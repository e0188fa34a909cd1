/** What the parent has written and not sent, by chat. It stays while the app runs. */
const drafts = new Map<string, string>();

export const draftOf = (channelUrl: string) => drafts.get(channelUrl) ?? '';

export const keepDraft = (channelUrl: string, text: string) => void drafts.set(channelUrl, text);

export const forgetDrafts = () => drafts.clear();
