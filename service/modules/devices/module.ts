import type { Schema } from '../../../src/generated/operations.generated.ts';
import type { Context } from '../../context.ts';
import type { ServiceModule } from '../../serviceModule.ts';

const operations = {
  registerDevice: (
    { device }: { device: Schema['NotificationDeviceRegisterInput'] },
    { state, user }: Context,
  ): Schema['NotificationDevice'] => {
    state.devices.set(device.fcm_token, user.email);
    return { fcm_token: device.fcm_token };
  },

  removeDevice: (
    { device }: { device: Schema['NotificationDeviceRemoveInput'] },
    { state }: Context,
  ): Schema['NotificationDevice'] => {
    state.devices.delete(device.fcm_token);
    return { fcm_token: device.fcm_token };
  },
};

export const devicesModule: ServiceModule = { operations };
