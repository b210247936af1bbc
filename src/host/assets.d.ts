/**
 * Tells TypeScript what an asset import yields: a number for fonts and sounds, an image source for
 * pictures, an address for the binary.
 */
declare module '*.ttf' {
  const asset: number;
  export default asset;
}

declare module '*.png' {
  import type { ImageRequireSource } from 'react-native';
  const picture: ImageRequireSource;
  export default picture;
}

declare module '@ffmpeg/core/wasm' {
  /** Where the bundler serves the binary. */
  const address: string;
  export default address;
}

declare module '*.mp3' {
  const asset: number;
  export default asset;
}
