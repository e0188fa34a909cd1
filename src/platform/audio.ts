import {
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
  useAudioPlayer,
  useAudioPlayerStatus,
  useAudioRecorder,
  useAudioRecorderState,
} from 'expo-audio';

/** Records one piece of speech; ends by itself when its screen goes. */
export function useRecorder() {
  const recorder = useAudioRecorder(RecordingPresets.HIGH_QUALITY);
  const { durationMillis = 0 } = useAudioRecorderState(recorder, 250);
  return {
    seconds: Math.floor(durationMillis / 1000),
    /** Says whether it records: the phone's owner may refuse the microphone. */
    async start(): Promise<boolean> {
      const { granted } = await requestRecordingPermissionsAsync();
      if (!granted) return false;
      await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
      await recorder.prepareToRecordAsync();
      recorder.record();
      return true;
    },
    /** Resolves to the place of the recording; to nothing when there is none. */
    async stop(): Promise<string | null> {
      await recorder.stop();
      // An iPhone would play everything through its earpiece from now on.
      await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
      return recorder.uri;
    },
  };
}

/** A browser calls its own recordings endless until it has played them. */
const wholeSeconds = (time: number) => (Number.isFinite(time) ? Math.floor(time) : 0);

export function usePlayer(address: string) {
  const player = useAudioPlayer(address);
  const { playing, currentTime, duration, didJustFinish } = useAudioPlayerStatus(player);
  return {
    isPlaying: playing,
    /** What has been heard while it plays, else the whole length; in seconds. */
    seconds: wholeSeconds(playing || currentTime ? currentTime : duration),
    async toggle() {
      if (playing) return player.pause();
      if (didJustFinish || (duration && currentTime >= duration)) await player.seekTo(0);
      player.play();
    },
  };
}
