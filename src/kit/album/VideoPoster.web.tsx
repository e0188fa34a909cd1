import AlbumVideo from './AlbumVideo';

/** A browser's player shows the first frame by itself. */
export default function VideoPoster({ url }: { url: string }) {
  return <AlbumVideo url={url} controls={false} contentFit="cover" />;
}
