/*
 * Builds navigation entries for screens whose header buttons are run by the screen itself. The
 * screen puts its handlers into the route params, and the header options are computed from those
 * params.
 */
import type { TextKey } from '../i18n/textKeys';
import { translate } from '../i18n/translate';
import HeaderButton, { type HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import type { RouteName } from '../navigation/routes';
import {
  backArrow,
  paramOptions,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';

/** A screen of the settings stacks whose back button runs `leftAction` first. */
export const editorEntry = <Params extends HeaderParams>(
  name: RouteName,
  getComponent: ScreenEntry['getComponent'],
  title: TextKey,
  rightButton: (params: Partial<Params>) => HeaderButtonProps | null,
  headerTitleAlign?: 'center',
): ScreenEntry => ({
  name,
  getComponent,
  options: paramOptions<Params>((params) => {
    // Null means no button on the right: `headerRight` then returns null and renders nothing.
    const right = rightButton(params);
    return {
      title: translate(title),
      headerTitleAlign,
      headerTitleAllowFontScaling: false,
      // `leftAction` replaces the arrow's press handler, so the screen can act before it is left.
      headerLeft: () => <HeaderButton {...backArrow({ onPress: params.leftAction, backType: 'back' })} />,
      headerRight: () => right && <HeaderButton position="right" {...right} />,
    };
  }),
});

/**
 * Meant as a `rightButton`: the deletion itself is the screen's `rightAction`.
 */
export const trashButton = ({ rightAction }: HeaderParams): HeaderButtonProps => ({
  type: 'icon',
  name: 'trash',
  accessibilityLabel: translate('delete'),
  onPress: rightAction,
});
