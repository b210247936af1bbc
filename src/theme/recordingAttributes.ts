/** How session recordings show a view. Without a class of its own a view is recorded as it is. */
export type RecordingProps = {
  /** One of the recorder's privacy classes. */
  fsClass?: `fs-${string}`;
  fsTagName?: string;
  fsAttributes?: Record<string, unknown>;
};

const NO_ATTRIBUTES = {};

/** The three attributes of every recorded view, completed with its own tag name. */
export const recordingAttributes = (props: RecordingProps, tagName?: string): RecordingProps => ({
  fsClass: props.fsClass ?? 'fs-unmask',
  fsTagName: props.fsTagName ?? tagName,
  fsAttributes: props.fsAttributes ?? NO_ATTRIBUTES,
});
