/*
 * Plays one video, either as a still tile without controls or with them in the viewer. Three
 * layers lie on top of each other: the video, a poster until the first frame is drawn, and a card
 * if playing fails. Events of the player drive the upper two, so neither needs a timer or a call
 * from outside.
 */
import { useEvent } from 'expo';
import { useVideoPlayer, VideoView, type VideoContentFit } from 'expo-video';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '../notices/TextButton';
import { CachedImage } from '../pictures/CachedImage';
import { AlertText } from '../notices/AlertText';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';

export interface VideoErrorDescription {
  title: string;
  message: string;
  button: string;
}

interface AlbumVideoProps {
  url: string;
  /** Shown until the first frame. */
  poster?: string | null;
  /**
   * Goes along with the request for the poster only; the player gets the bare `url`.
   */
  authToken?: string | null;
  controls?: boolean;
  contentFit?: VideoContentFit;
  /** Told when the video can't be played; without it nothing is said. */
  errorDescription?: VideoErrorDescription;
}

export default function AlbumVideo({ url, poster, controls = true, ...props }: AlbumVideoProps) {
  // The callback runs when a player is made, not on each render, so `controls` has to be right
  // from the start. The buffer is given in seconds.
  const player = useVideoPlayer(url, made => {
    // Nobody plays a tile, and an Android would hold up to 130 MB of each ready.
    if (!controls) made.bufferOptions = { preferredForwardBufferDuration: 1 };
  });
  // No event has come at the first render, so the player's present status serves as the starting
  // value.
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  // Never goes back to false, so the poster doesn't return when the video pauses.
  const [hasFrame, setHasFrame] = useState(false);
  // Hides the card once its button is pressed, though `status` may remain `error`.
  const [isErrorRead, setIsErrorRead] = useState(false);
  const { errorDescription, contentFit = 'contain' } = props;

  // Without controls the whole view lets touches through to what lies around it, such as the tile
  // that opens the viewer. The poster lets them through as well, so the controls beneath it can be
  // used before the first frame. A poster with the same address as the video is skipped, being no
  // picture. A `contentFit` of `fill` shows the poster as `contain`.
  return (
    <View style={[styles.fill, !controls && styles.untouchable]}>
      <VideoView
        player={player}
        nativeControls={controls}
        playsInline
        fullscreenOptions={{ enable: false }}
        contentFit={contentFit}
        onFirstFrameRender={() => setHasFrame(true)}
        style={styles.fill}
      />
      {!hasFrame && !!poster && poster !== url && (
        <View style={[StyleSheet.absoluteFill, styles.untouchable]}>
          <CachedImage
            source={poster}
            authToken={props.authToken}
            resizeMode={contentFit === 'cover' ? 'cover' : 'contain'}
            style={styles.fill}
          />
        </View>
      )}
      {status === 'error' && errorDescription && !isErrorRead && (
        <View style={[StyleSheet.absoluteFill, styles.error]}>
          <View style={styles.card}>
            <StyledText h3>{errorDescription.title}</StyledText>
            <AlertText style={styles.message}>{errorDescription.message}</AlertText>
            <TextButton text={errorDescription.button} onPress={() => setIsErrorRead(true)} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * `fill` measures itself by its parent, so the caller's box needs a height. `error` only centres
 * the card; `absoluteFill` beside it spreads the layer over the video.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  untouchable: { pointerEvents: 'none' },
  error: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: 280,
    padding: 20,
    gap: 10,
    alignItems: 'center',
    borderRadius: baseStyles.borderRadius8,
    backgroundColor: baseStyles.white,
  },
  message: {
    textAlign: 'center',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
});
