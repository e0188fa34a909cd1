/*
 * Draws the first frame of a video as a still picture. Each poster hangs its reading onto the
 * shared promise, and firstFrameOf makes a player, waits until it is ready and takes one
 * thumbnail.
 */
import { Image } from 'expo-image';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { within } from '../../core/async';

async function firstFrameOf(url: string): Promise<VideoThumbnail | undefined> {
  const player = createVideoPlayer(url);
  try {
    await new Promise<void>((resolve, reject) => {
      player.addListener('statusChange', ({ status }) => {
        if (status === 'readyToPlay') resolve();
        if (status === 'error') reject(new Error('The video cannot be read'));
      });
    });
    return (await player.generateThumbnailsAsync(0, { maxWidth: 400 }))[0];
  } finally {
    // Needed on failure too: React does not release a player made with createVideoPlayer.
    player.release();
  }
}

const PATIENCE = 5_000;
let last: Promise<unknown> = Promise.resolve();

/** What a video that lies on the phone begins with. One is read after the other: several players can end an iPhone's app. */
export default function VideoPoster({ url }: { url: string }) {
  const [frame, setFrame] = useState<VideoThumbnail>();
  useEffect(() => {
    let isGone = false;
    last = last.then(async () => {
      // A poster that has unmounted or got another url before its turn skips the reading, which
      // makes way for the next.
      const found = isGone ? undefined : await within(PATIENCE, firstFrameOf(url));
      if (!isGone) setFrame(found);
    });
    return () => void (isGone = true);
  }, [url]);
  return <Image source={frame} contentFit="cover" style={StyleSheet.absoluteFill} accessibilityLabel="" />;
}
