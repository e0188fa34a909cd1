import { usePlayer, useRecorder } from '../../platform/audio';

// Apart from the other services: few chats are spoken, and the phone's audio loads with the first that is.
export const RecorderService = { useRecorder };
export const PlayerService = { usePlayer };

const two = (count: number) => String(count).padStart(2, '0');

/** "1:05" */
export const clockText = (seconds: number) => `${Math.floor(seconds / 60)}:${two(seconds % 60)}`;
