import { Image, type ImageProps } from 'expo-image';
import { Image as NativeImage } from 'react-native';
import { useFileAddress } from './fileAddress';

export type PictureSize = { width: number; height: number };

type Props = Pick<ImageProps, 'accessibilityLabel' | 'priority' | 'style' | 'testID'> & {
  uri: string;
  fit?: 'contain' | 'cover';
  /** The size may be scaled down to the view; its proportions are the picture's. */
  onLoad?: (size: PictureSize) => void;
  onError?: () => void;
};

/** The size in pixels, as the picture is displayed. */
export const getPictureSize = (address: string): Promise<PictureSize> =>
  new Promise((resolve, reject) =>
    NativeImage.getSize(address, (width, height) => resolve({ width, height }), reject),
  );

/** A picture from the web or from a file, cached in memory and on disk. */
export function Picture({ uri, fit = 'cover', onLoad, onError, ...props }: Props) {
  const address = useFileAddress(uri);
  return (
    <Image
      {...props}
      cachePolicy="memory-disk"
      contentFit={fit}
      onError={() => onError?.()}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      // A recycled list row must not show the previous row's picture while the new one loads.
      recyclingKey={uri}
      source={address ? { uri: address } : null}
    />
  );
}
