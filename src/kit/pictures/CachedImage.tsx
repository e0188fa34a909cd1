import { Image, type ImageContentFit, type ImageSource, type ImageStyle } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Config } from '../../core/config';
import { pictureSource, withoutSignature } from '../../core/media/presigned';
import { Loader } from '../notices/Loader';
import { imageHeaders, isProtected } from './imageToken';
import { useRetry } from './retryPictures';

const fits: Record<string, ImageContentFit> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
};

/**
 * TalkBack reads a picture that has a name, unless it stands in a button, which speaks for it. Made `accessible`, it would
 * be a stop of its own there, too.
 */
const IS_READ_BY_NAME = Platform.OS === 'android';

export interface CachedImageProps {
  source?: string | null;
  style: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /**
   * A protected picture is asked for only once this is known: undefined says that it isn't yet, null that there is none.
   * Left out, there is none either.
   */
  authToken?: string | null;
  customDefaultPhoto?: string;
  defaultPhotoLocalAsset?: number | string | ImageSource;
  shouldHandleError?: boolean;
  onErrorProp?: (failed: true) => void;
  showIndividualMediaLoader?: boolean;
  onLoad?: () => void;
  /** What the picture shows, for those who can't see it; without it, it is decoration. */
  alt?: string;
  children?: ReactNode;
}

export function CachedImage({ source: address, style, resizeMode = 'cover', ...props }: CachedImageProps) {
  const { authToken } = props;
  const source = address ?? '';
  const cacheKey = withoutSignature(source);
  const latest = () => ({ ...pictureSource(source), headers: imageHeaders(source, authToken) });
  const [remote, setRemote] = useState(latest);
  // The picture that failed, not a flag: the next child's photo, and the same one with a new token, get their own chance.
  const [failedPicture, setFailedPicture] = useState<object>();
  const hasFailed = failedPicture === remote;
  // Signed anew, it is the same picture: it stays as it is, unless it couldn't be had.
  const isAnother =
    remote.cacheKey !== cacheKey ||
    remote.headers?.Authorization !== latest().headers?.Authorization ||
    (hasFailed && remote.uri !== source);
  if (isAnother) setRemote(latest);
  const [isLoading, setIsLoading] = useState(false);
  useRetry(() => setFailedPicture(undefined));

  const fallback = `${Config.CLOUD_FRONT_URL}/${props.customDefaultPhoto || 'Assets/default_broken_image.png'}`;
  const handleError = () => {
    setIsLoading(false);
    setFailedPicture(remote);
    if (props.shouldHandleError) props.onErrorProp?.(true);
  };
  const failed = hasFailed && !!props.shouldHandleError;
  const isWaiting = 'authToken' in props && authToken === undefined && isProtected(source);
  const picture = failed ? (props.defaultPhotoLocalAsset ?? fallback) : isWaiting ? null : remote;

  return (
    <View style={[styles.box, failed && styles.full, style]}>
      <Image
        key={cacheKey}
        source={picture}
        accessibilityLabel={props.alt ?? ''}
        accessible={!!props.alt && !IS_READ_BY_NAME}
        contentFit={fits[resizeMode]}
        cachePolicy="memory-disk"
        style={[StyleSheet.absoluteFill, props.imageStyle]}
        onLoadStart={() => setIsLoading(!!props.showIndividualMediaLoader)}
        onLoad={props.onLoad}
        onLoadEnd={() => setIsLoading(false)}
        onError={handleError}
      />
      <View style={styles.content}>
        {props.children}
        <Loader isVisible={isLoading} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  full: { width: '100%', height: '100%' },
  content: { flex: 1, justifyContent: 'center' },
});
