/*
 * Passes the line's number and the permission to change it from the store to the screen.
 */
import { useCanChangeNumber, usePhoneAccount } from '../phoneAccountSelectors';
import { OrvaBusinessLineScreen } from './OrvaBusinessLine.screen';

export const OrvaBusinessLineContainer = () => (
  <OrvaBusinessLineScreen
    canResetOrvaBusinessLine={useCanChangeNumber()}
    oblNumber={usePhoneAccount()?.phoneNumber}
  />
);
