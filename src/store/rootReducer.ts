/** Being built: the root reducer with its 29 slices. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type RootState = any;
