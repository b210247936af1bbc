import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { setAudioModeAsync } from 'expo-audio';
import { designName, deviceName, modelName, osVersion, platformApiLevel } from 'expo-device';

export const operatingSystem: string = 'android';

export const getVersionName = (): string => nativeApplicationVersion ?? '';

export const getBuildNumber = (): string => nativeBuildVersion ?? '';

/** The name under which the system knows the app. */
export const getBundleId = (): string => applicationId ?? '';

export const getOsVersion = (): string => osVersion ?? '';

/** The name that the user gave the device; empty when the system tells none. */
export const getDeviceName = (): string => deviceName ?? '';

/** Puts the device's audio into a mode of Android's audio manager; "IN_COMMUNICATION" plays through the earpiece. */
export const setAudioMode = (mode: string): Promise<void> =>
  setAudioModeAsync({ shouldRouteThroughEarpiece: mode === 'IN_COMMUNICATION' });

export const getPlatformVersion = (): string => String(platformApiLevel ?? '');

/** The model and its hardware design, which many devices share. */
export const getDeviceModel = (): string => `${modelName ?? 'unknown'} (${designName ?? 'unknown'})`;
