import { PixelRatio } from 'react-native';
import { settings } from '../config/settings';
import { getVersion } from '../device/appInfo';
import { getBundleId } from '../host/deviceIdentity';
import { getLocaleCountry } from '../host/localization';
import { createEventSink } from './eventSink';

export type PropertyWrite = { set?: Record<string, unknown>; setOnce?: Record<string, unknown> };

const ENDINGS = [
  ['dev', /dev1?$/],
  ['alpha', /alpha1?$/],
] as const;

/** The flavour of the build, by the end of its bundle identifier. */
const flavourOf = (bundleId: string): 'alpha' | 'dev' | 'release' =>
  ENDINGS.find(([, ending]) => ending.test(bundleId))?.[0] ?? 'release';

const { productUrl, productKeys } = settings.analytics;
let userId: string | undefined;
let sink: ReturnType<typeof createEventSink> | undefined;

function send(entry: object): void {
  if (!sink) {
    sink = createEventSink(productUrl, { 'X-Api-Key': productKeys[flavourOf(getBundleId())] });
    setUserProperties();
  }
  sink.send({ time: new Date().toISOString(), userId, ...entry });
}

export const productAnalytics = {
  track: (event: string, properties?: object) => send({ event, properties }),
  /** Writes user properties; those under `setOnce` only when the user has no value for them yet. */
  identify: (writes: PropertyWrite) => send({ userProperties: writes }),
  setUserId(id: string) {
    userId = id;
  },
};

/** Device properties, sent before the first event of each start. */
export function setUserProperties(): void {
  productAnalytics.identify({
    setOnce: {
      deviceCountry: getLocaleCountry(),
      fontScale: PixelRatio.getFontScale().toFixed(2),
      isDeviceZoomed: false,
      version: getVersion(),
    },
  });
}
