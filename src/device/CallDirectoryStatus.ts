/** The status that the device's caller-identification extension reports. */
export const CallDirectoryStatus = { Unknown: 0, Disabled: 1, Enabled: 2 } as const;

export type CallDirectoryStatus = (typeof CallDirectoryStatus)[keyof typeof CallDirectoryStatus];
