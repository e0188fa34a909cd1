import {
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  useAudioPlayer,
  useAudioPlayerStatus,
  useAudioRecorder,
  useAudioRecorderState,
} from 'expo-audio';
import { useEffect } from 'react';

let isRecording = false;

/** Records one piece of speech; ends by itself when its screen goes. */
export function useRecorder() {
  useEffect(() => () => void (isRecording = false), []);
  const recorder = useAudioRecorder(RecordingPresets.HIGH_QUALITY);
  const { durationMillis = 0 } = useAudioRecorderState(recorder, 250);
  return {
    seconds: Math.floor(durationMillis / 1000),
    /** Says whether it records: the phone's owner may refuse the microphone. */
    async start(): Promise<boolean> {
      const { granted } = await requestRecordingPermissionsAsync();
      if (!granted) return false;
      isRecording = true;
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
      await recorder.prepareToRecordAsync();
      recorder.record();
      return true;
    },
    /** Resolves to the place of the recording; to nothing when there is none. */
    async stop(): Promise<string | null> {
      await recorder.stop();
      isRecording = false;
      await letHear();
      return recorder.uri;
    },
  };
}

/**
 * An iPhone plays nothing while its ring switch is off unless it is told to; and after a recording it would play
 * everything through its earpiece.
 */
const letHear = () => setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });

/** A browser calls its own recordings endless until it has played them. */
const wholeSeconds = (time: number) => (Number.isFinite(time) ? Math.floor(time) : 0);

/** Holds one of the phone's players, of which Android has some forty for all apps: only for what is to be heard. */
export function usePlayer(address: string) {
  const player = useAudioPlayer(address);
  const { playing, currentTime, duration, didJustFinish } = useAudioPlayerStatus(player);
  return {
    isPlaying: playing,
    /** What has been heard while it plays, else the whole length; in seconds. */
    seconds: wholeSeconds(playing || currentTime ? currentTime : duration),
    async toggle() {
      if (playing) return player.pause();
      // It would end a recording.
      if (!isRecording) await letHear();
      if (didJustFinish || (duration && currentTime >= duration)) await player.seekTo(0);
      player.play();
    },
  };
}
