export type Thumbnail = { uri: string; width: number; height: number };

/** The frame size in pixels and the bit rates of a smaller copy. */
export type VideoTarget = { width: number; height: number; videoRate: number; audioRate: number };

/** `output` is a file name in the temporary folder. Without a target the video keeps its size and quality. */
export type Conversion = { input: string; output: string; target?: VideoTarget };
