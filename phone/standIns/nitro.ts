/*
 * Builds the object that Nitro modules use to look up and create hybrid objects. The app gets it
 * as the global `NitroModulesProxy`, but only once it calls `install`.
 */
import type { Android } from '../runtime/Android.ts';
import { versionOf } from './core.ts';

/** The registry through which the camera and the compressor create their native objects. */
export function installNitro({ modules, runtime }: Android): void {
  const isHybridObject = (object: object) => modules.hybridObjects.has(object);
  const registry = {
    version: versionOf('react-native-nitro-modules'),
    buildType: 'release',
    hasHybridObject: (name: string) => name in modules.hybridFactories,
    // A registered factory comes first; a name without one gets whatever `modules.hybrid` makes
    // for it.
    createHybridObject: (name: string) => modules.hybridFactories[name]?.() ?? modules.hybrid(name),
    isHybridObject,
    hasNativeState: isHybridObject,
    box: (object: object) => ({ unbox: () => object }),
  };
  modules.turbo('NitroModules', {
    install: () => void Object.assign(runtime.realm, { NitroModulesProxy: registry }),
  });
}
