import { Dimensions } from 'react-native';

/** The whole display, to tell device models apart. Layouts take their size from `useAppWindow`. */
export const getScreenSize = (): { width: number; height: number } => Dimensions.get('screen');
