import { requireOptionalNativeModule } from 'expo';

/** Implemented in `modules/orva-phone`. */
interface OrvaPhone {
  addListener(event: 'onCallState', listener: (event: { state: number }) => void): { remove(): void };
  setCallStateEnabled(enabled: boolean): Promise<void>;
  setProximityEnabled(enabled: boolean): Promise<void>;
  /** Android would hand the launch link to restarted scripts once more. */
  forgetLaunchIntent(): Promise<void>;
}

export const orvaPhone = requireOptionalNativeModule<OrvaPhone>('OrvaPhone');
