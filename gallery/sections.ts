/// <reference types="expo/types/metro-require" />
import type { Section } from './section';

const files = require.context('./sections', false, /\.section\.tsx$/);

/** By section name, which is the file name. */
export const sections: Record<string, Section | undefined> = Object.fromEntries(
  files
    .keys()
    .sort()
    .map((file) => [file.replace(/^\.\/|\.section\.tsx$/g, ''), files(file).default as Section]),
);
