import { StatusBar } from 'react-native';

// In the browser, which has no status bar, these calls do nothing.
export const hideStatusBar = (): void => StatusBar.setHidden(true);
export const showStatusBar = (): void => StatusBar.setHidden(false);
export const darkenStatusBarContent = (): void => StatusBar.setBarStyle('dark-content');
