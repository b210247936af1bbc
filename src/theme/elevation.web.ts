import type { ViewStyle } from 'react-native';
import { orva } from './orvaTokens';

/** Browsers have no elevation, so use the brand's shadow of the same level. */
export const elevationStyle = (level: number): ViewStyle => ({
  boxShadow: orva[`elevationZ${level}`] as string | undefined,
});
