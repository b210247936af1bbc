/** How session recordings show a view. Without a class, the view is recorded unmasked. */
export type RecordingProps = {
  /** One of the recorder's privacy classes. */
  fsClass?: `fs-${string}`;
  fsTagName?: string;
  fsAttributes?: Record<string, unknown>;
};

const NO_ATTRIBUTES = {};

/** The three recording attributes with their defaults; `tagName` is the default tag. */
export const recordingAttributes = (props: RecordingProps, tagName?: string): RecordingProps => ({
  fsClass: props.fsClass ?? 'fs-unmask',
  fsTagName: props.fsTagName ?? tagName,
  fsAttributes: props.fsAttributes ?? NO_ATTRIBUTES,
});
