/**
 * Types the one function of `svg2ttf`, which turns the text of an SVG font into the bytes of a
 * TTF.
 */
declare module 'svg2ttf' {
  type Options = { ts?: number; description?: string; url?: string };
  export default function svg2ttf(svgFont: string, options?: Options): { buffer: Uint8Array };
}
