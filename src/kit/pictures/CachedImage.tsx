import { Image, type ImageContentFit, type ImageSource, type ImageStyle } from 'expo-image';
import { useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Config } from '../../core/config';
import { Loader } from '../notices/Loader';
import { imageHeaders, isProtected } from './imageToken';
import { useRetry } from './retryPictures';

const fits: Record<string, ImageContentFit> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'none',
};

export interface CachedImageProps {
  source: string;
  style: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /** A protected picture is asked for only once this is known; null when there is none. */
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

export function CachedImage({ source, style, resizeMode = 'cover', ...props }: CachedImageProps) {
  // A protected picture is fetched anew for every new record.
  const remote = useMemo(
    () => ({ uri: source, headers: imageHeaders(source, props.authToken) }),
    [source, props.authToken],
  );
  // The picture that failed, not a flag: the next child's photo, and the same one with a new token, get their own chance.
  const [failedPicture, setFailedPicture] = useState<object>();
  const [isLoading, setIsLoading] = useState(false);
  const failed = failedPicture === remote;
  useRetry(() => setFailedPicture(undefined));

  const fallback = `${Config.CLOUD_FRONT_URL}/${props.customDefaultPhoto || 'Assets/default_broken_image.png'}`;
  const handleError = () => {
    setIsLoading(false);
    if (!props.shouldHandleError) return;
    setFailedPicture(remote);
    props.onErrorProp?.(true);
  };
  const isWaiting = props.authToken === undefined && isProtected(source);
  const picture = failed ? (props.defaultPhotoLocalAsset ?? fallback) : isWaiting ? null : remote;

  return (
    <View style={[styles.box, failed && styles.full, style]}>
      <Image
        key={source}
        source={picture}
        accessibilityLabel={props.alt ?? ''}
        accessible={!!props.alt}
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
