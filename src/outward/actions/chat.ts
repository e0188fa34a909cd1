import { waitingChannelSet } from '../../features/chat/slices';

/** Has the app open a chat in place of its first screen, the next time that somebody signed in comes to it. */
export const getSendbirdChannelUrl = (channelUrl?: string | null) =>
  waitingChannelSet({ value: channelUrl ?? '' });
