/*
 * Answers questions about the running build and the device from the settings and the host. The
 * platform is determined once, on loading, while the build target and version are read at each
 * call. Several functions return promises though they wait for nothing slow; callers must await
 * them, since a promise itself is always truthy in a condition.
 */
import { settings } from '../config/settings';
import * as host from '../host/appInfo';
import { getTimeZone } from '../host/localization';
import { logError } from '../utils/logError';
import { CallDirectoryStatus } from './CallDirectoryStatus';

/**
 * The keys DEV and ALPHA double as the upper-case names by which getBuildTarget looks up its
 * result.
 */
export const BuildTarget = { DEV: 0, ALPHA: 1, RELEASE: 2 } as const;
export type BuildTarget = (typeof BuildTarget)[keyof typeof BuildTarget];

/** The operating system in upper case, the key of per-platform tables. */
export const PLATFORM = host.operatingSystem.toUpperCase();

export const isAndroid = (): boolean => PLATFORM === 'ANDROID';
export const isIOS = (): boolean => PLATFORM === 'IOS';
/**
 * Both arguments are evaluated before the choice is made, so neither should have side effects
 * meant for one platform.
 */
export const ifAndroid = <A, B>(onAndroid: A, elsewhere: B): A | B => (isAndroid() ? onAndroid : elsewhere);
export const ifIOS = <A, B>(onIOS: A, elsewhere: B): A | B => (isIOS() ? onIOS : elsewhere);

/**
 * "Dev" becomes DEV and gives 0; an unknown name such as "beta" falls back to RELEASE.
 */
export async function getBuildTarget(): Promise<BuildTarget> {
  const name: string = settings.buildTarget.toUpperCase();
  return name === 'DEV' || name === 'ALPHA' ? BuildTarget[name] : BuildTarget.RELEASE;
}

export const isReleaseBuild = async (): Promise<boolean> => (await getBuildTarget()) === BuildTarget.RELEASE;

/** Whether this is a preview build made for a change request. */
export const isPRBuild = async (): Promise<boolean> => host.getVersionName().startsWith('pr-');

export const launchedForE2ETests = async (): Promise<boolean> => settings.endToEndRun === 'true';

/**
 * An empty script update falls through to the installed version, which "??" would not do.
 */
export const getVersion = (): string => settings.scriptUpdate || host.getVersionName();
export const getBuildNumber = (): string => host.getBuildNumber();
export const getBundleId = (): string => host.getBundleId();
export const getDeviceOsVersion = (): string => host.getOsVersion();
export const getDeviceTimezone = (): string => getTimeZone();

/** The device's user-visible name. */
export const getDeviceName = (): string => host.getDeviceName() || 'unknown';

/**
 * Returns before the mode has changed. A rejection is logged, so the caller doesn't learn of it.
 */
export function setAudioMode(mode: string): void {
  host.setAudioMode(mode).catch((error) => logError('setAudioMode', error));
}

/** Android has no caller-identification extension that could be asked. */
export const getCallKitStatus = async (): Promise<CallDirectoryStatus> => CallDirectoryStatus.Unknown;

/**
 * Resolves to false as long as getCallKitStatus answers Unknown.
 */
export const isCallKitEnabled = async (): Promise<boolean> =>
  (await getCallKitStatus()) === CallDirectoryStatus.Enabled;
