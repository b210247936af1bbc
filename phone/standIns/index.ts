/*
 * Assembles the phone: runs the installers of this folder on one `Android` and gathers the
 * controls that some of them return. Installers without controls, such as the core and the
 * storage, are just called. Others depend on earlier results, so those are kept in constants first
 * and passed on.
 */
import type { Android } from '../runtime/Android.ts';
import { installAnimation } from './animation.ts';
import { installAudio } from './audio.ts';
import { installCamera } from './camera.ts';
import { installCore } from './core.ts';
import { installDialogs } from './dialogs.ts';
import { installFiles } from './files.ts';
import { installIdentity } from './identity.ts';
import { installKeyboard } from './keyboard.ts';
import { installLifecycle } from './lifecycle.ts';
import { installNetwork } from './network.ts';
import { installNitro } from './nitro.ts';
import { installNotifications } from './notifications.ts';
import { installAddressBook, installOtherApps } from './otherApps.ts';
import { installPermissions } from './permissions.ts';
import { installPictures } from './pictures.ts';
import { installStorage } from './storage.ts';
import { installTelephony } from './telephony.ts';
import { installVideo } from './video.ts';
import { installWidgets } from './widgets.ts';

/** Installs every stand-in. Tests reach the returned controls as `phone.device`. */
export function installStandIns(android: Android) {
  installCore(android);
  installIdentity(android);
  installStorage(android);
  installNitro(android);
  const gestures = installAnimation(android);
  const lifecycle = installLifecycle(android);
  // The network must exist before `installFiles`, which downloads through it. Permissions and the
  // lifecycle must exist before the object below is built, as the camera, notifications and
  // telephony, among others, take them as arguments.
  const network = installNetwork(android);
  const permissions = installPermissions(android);
  installFiles(android, network);
  return {
    gestures,
    lifecycle,
    network,
    permissions,
    addressBook: installAddressBook(android),
    audio: installAudio(android, permissions),
    camera: installCamera(android, permissions),
    dialogs: installDialogs(android),
    keyboard: installKeyboard(android),
    notifications: installNotifications(android, permissions, lifecycle),
    otherApps: installOtherApps(android),
    pictures: installPictures(android, permissions),
    telephony: installTelephony(android, permissions, lifecycle),
    video: installVideo(android),
    widgets: installWidgets(android),
  };
}

/**
 * Derived from the returned object, so a new control appears in the type by itself.
 */
export type Device = ReturnType<typeof installStandIns>;
