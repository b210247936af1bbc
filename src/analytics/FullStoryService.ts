export const FullStoryClasses = Object.freeze({
  EXCLUDE: 'fs-exclude',
  MASK: 'fs-mask',
  UNMASK: 'fs-unmask',
  EXCLUDE_WOC: 'fs-exclude-without-consent',
  MASK_WOC: 'fs-mask-without-consent',
  UNMASK_WC: 'fs-unmask-with-consent',
});

export type FullStoryClass = (typeof FullStoryClasses)[keyof typeof FullStoryClasses];

class SessionRecording {
  async event(_name: string, _properties: Record<string, unknown>): Promise<void> {}
}

export const FullStoryService = new SessionRecording();
