import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import type { Picture } from './lookOfTag';

interface Size {
  width: number;
  height: number;
}

/** For a picture that can't be had at the moment, so that it has its place when it comes. */
const UNKNOWN: Size = { width: 300, height: 200 };

/** How large each picture wants to be, in its own proportions; nothing until that is known. */
export function usePictureSizes(pictures: Picture[]) {
  const [natural, setNatural] = useState<Record<string, Size>>({});
  const asked = pictures.filter(({ width, height }) => !width || !height).map(({ address }) => address);
  const key = asked.join(' ');
  useEffect(() => {
    let isOver = false;
    const know = (address: string, size: Size) =>
      !isOver && setNatural(known => ({ ...known, [address]: size }));
    for (const address of asked) {
      Image.getSize(
        address,
        (width, height) => know(address, width && height ? { width, height } : UNKNOWN),
        () => know(address, UNKNOWN),
      );
    }
    return () => void (isOver = true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the addresses, whatever list brings them
  }, [key]);

  return ({ address, width, height }: Picture): Size | undefined => {
    if (width && height) return { width, height };
    const size = natural[address];
    if (!size) return undefined;
    const share = width ? width / size.width : height ? height / size.height : 1;
    return { width: size.width * share, height: size.height * share };
  };
}
