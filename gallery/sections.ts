/// <reference types="expo/types/metro-require" />
import type { Section } from './section';

const files = require.context('./sections', false, /\.section\.tsx$/);

/** By the name under which a section is open: that of its file. */
export const sections: Record<string, Section | undefined> = Object.fromEntries(
  files
    .keys()
    .sort()
    .map((file) => [file.replace(/^\.\/|\.section\.tsx$/g, ''), files(file).default as Section]),
);
