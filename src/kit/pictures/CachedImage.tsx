import { Image, type ImageContentFit, type ImageSource, type ImageStyle } from 'expo-image';
import { useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Config } from '../../core/config';
import { Loader } from '../notices/Loader';
import { imageHeaders } from './imageToken';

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
  // The source that failed, not a flag: the next child's photo gets its own chance.
  const [failedSource, setFailedSource] = useState<string>();
  const [isLoading, setIsLoading] = useState(false);
  const failed = failedSource === source;

  const fallback = `${Config.CLOUD_FRONT_URL}/${props.customDefaultPhoto || 'Assets/default_broken_image.png'}`;
  const handleError = () => {
    setIsLoading(false);
    if (!props.shouldHandleError) return;
    setFailedSource(source);
    props.onErrorProp?.(true);
  };
  const uri = failed ? fallback : source;
  // A protected picture is fetched anew for every new record.
  const remote = useMemo(
    () => ({ uri, headers: imageHeaders(uri, props.authToken) }),
    [uri, props.authToken],
  );
  const picture = failed && props.defaultPhotoLocalAsset ? props.defaultPhotoLocalAsset : remote;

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
