/*
 * Describes the browser as an Android phone, partly from the Expo config and partly from fixed
 * values. The getters read `phone` at each call, so a change to that object shows in the next
 * answer.
 */
import Constants from 'expo-constants';
import { exposeControls } from './controls';

// The browser emulates an Android phone, so that it takes the same code paths.
export const operatingSystem: string = 'android';

const phone = { osVersion: '14', deviceName: 'Browser phone', audioMode: 'NORMAL' };
exposeControls('appInfo', phone);

export const getVersionName = (): string => Constants.expoConfig?.version ?? '';

export const getBuildNumber = (): string => '';

export const getBundleId = (): string => Constants.expoConfig?.android?.package ?? '';

export const getOsVersion = (): string => phone.osVersion;

export const getDeviceName = (): string => phone.deviceName;

export async function setAudioMode(mode: string): Promise<void> {
  // Only remembers the mode; no sound is rerouted.
  phone.audioMode = mode;
}

export const getPlatformVersion = (): string => '34';

export const getDeviceModel = (): string => 'Browser (web)';
