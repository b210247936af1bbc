import { Platform } from 'react-native';
import { getScreenSize } from '../host/screenSize';
import { isIOS } from './appInfo';

const isIPhone = (): boolean => isIOS() && !Platform.isTV && !('isPad' in Platform && Platform.isPad);

/** The iPhones with a notch are those taller than 800 points. */
export const isNotchedIPhone = (): boolean => isIPhone() && getScreenSize().height > 800;

export const isWideIPhone = (): boolean => isIPhone() && getScreenSize().width > 375;
