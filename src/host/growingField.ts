import type { TextStyle } from 'react-native';

/** The style that makes a multiline field as high as its text. On Android it is so by itself. */
export const growingField: TextStyle = {};
