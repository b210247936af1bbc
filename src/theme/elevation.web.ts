import type { ViewStyle } from 'react-native';
import { orva } from './orvaTokens';

/** Browsers know no elevation; the brand's shadow of the same level stands in. */
export const elevationStyle = (level: number): ViewStyle => ({
  boxShadow: orva[`elevationZ${level}`] as string | undefined,
});
