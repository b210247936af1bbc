import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ifIOS } from '../device/appInfo';
import { translate, type TextKey } from '../i18n/translate';
import HeaderButton, { type HeaderButtonProps } from './headers/HeaderButton.component';
import { modalStyle, slideFromBottom, slideFromRight } from './navigatorOptions';
import type { RouteName } from './routes';

/** The route parameters that headers read. Screens publish them; openers may give initial values. */
export interface HeaderParams {
  title?: string;
  subtitle?: string;
  leftAction?: () => void;
  rightAction?: () => void;
  rightText?: string;
  disabled?: boolean;
}

type ScreenProps<P extends object> = { route: RouteProp<Record<string, P | undefined>> };

// Declared as a method, whose parameters are bivariant, so that an entry can type just what its header reads.
interface OptionsMaker {
  make(props: ScreenProps<object>): StackNavigationOptions;
}

export interface ScreenEntry {
  name: RouteName;
  /** A function, so that the screen's modules run when it is opened and not when the app starts. */
  getComponent: () => ComponentType;
  options: StackNavigationOptions | OptionsMaker['make'];
  /** The parameters that name its record. While the screen is open for one record, another record opens above it. */
  recordParams?: string[];
}

/** Options that depend on the route's parameters; they are computed again whenever those change. */
export const paramOptions =
  <P extends object>(describe: (params: Partial<P>) => StackNavigationOptions) =>
  ({ route }: ScreenProps<P>): StackNavigationOptions =>
    describe(route.params ?? {});

/** A screen of a tab's stack under a plain title. */
export const stackEntry = (
  name: RouteName,
  getComponent: ScreenEntry['getComponent'],
  title?: TextKey,
  options?: StackNavigationOptions,
): ScreenEntry => ({
  name,
  getComponent,
  options: () => ({ title: title ? translate(title) : '', headerTitleAllowFontScaling: false, ...options }),
});

export interface ModalHeader {
  title?: string;
  left?: HeaderButtonProps | null;
  right?: HeaderButtonProps | null;
  slide?: 'fromRight' | 'fromBottom';
  /** Keeps a swipe from closing the screen. */
  noSwipe?: boolean;
  /** Laid over everything else. */
  options?: StackNavigationOptions;
}

const slides = { fromRight: slideFromRight, fromBottom: slideFromBottom };

export type DescribeModal<P extends HeaderParams = HeaderParams> = (params: Partial<P>) => ModalHeader;

export const modalOptions = <P extends HeaderParams = HeaderParams>(describe: DescribeModal<P>) =>
  paramOptions<P>((params) => {
    const { title = '', left, right, slide, noSwipe, options } = describe(params);
    return {
      ...modalStyle,
      ...(slide && slides[slide]),
      ...(noSwipe && { gestureEnabled: false }),
      title,
      headerLeft: () => left && <HeaderButton position="left" {...left} />,
      headerRight: () => right && <HeaderButton position="right" {...right} />,
      ...options,
    };
  });

/** A screen of the modal stack, with the header that `describe` derives from its parameters. */
export const modalEntry = <P extends HeaderParams = HeaderParams>(
  name: RouteName,
  getComponent: ScreenEntry['getComponent'],
  describe: DescribeModal<P>,
): ScreenEntry => ({ name, getComponent, options: modalOptions(describe) });

export const coloredHeader = (backgroundColor: string): StackNavigationOptions => ({
  headerStyle: { backgroundColor },
});

type Press = Pick<HeaderButtonProps, 'onPress' | 'backType' | 'disabled'>;

/** The header buttons that most modal screens have. */
export const cancelButton = (press: Press = { backType: 'back' }): HeaderButtonProps => ({
  type: 'cancel',
  ...press,
});
export const backArrow = (press: Press = { backType: 'back' }): HeaderButtonProps => ({
  type: 'back-button',
  ...press,
});
export const textButton = (text: string, press: Press): HeaderButtonProps => ({
  type: 'text',
  text,
  ...press,
});

/** Runs what the screen published; greyed while the screen says so. */
export const confirmButton = (
  text: string,
  { rightAction, disabled }: HeaderParams,
  backType?: 'back',
): HeaderButtonProps => textButton(text, { onPress: rightAction, disabled, backType });
export const saveButton = (params: HeaderParams, backType?: 'back'): HeaderButtonProps =>
  confirmButton(translate('save'), params, backType);
export const doneButton = (params: HeaderParams, backType?: 'back'): HeaderButtonProps =>
  confirmButton(translate('done'), params, backType);
/** "Save" on Android, "Done" on iOS. */
export const saveOrDoneButton = (params: HeaderParams, backType?: 'back'): HeaderButtonProps =>
  ifIOS(doneButton, saveButton)(params, backType);
