export type Thumbnail = { uri: string; width: number; height: number };

/** One run of FFmpeg: the input's address, the options between, and the output's name in the temporary folder. */
export type Conversion = { input: string; options: string[]; output: string };

export type VideoConverter = {
  /** The options that encode for what this platform plays. */
  encoder: string[];
  /** Resolves with the exit status. */
  run: (conversion: Conversion) => Promise<number>;
};
