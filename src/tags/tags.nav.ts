/*
 * Registers the tag pages with their headers, but with a placeholder as the component of each. The
 * headers are still computed from the route's parameters, so titles and buttons follow whatever is
 * set there.
 */
import { translate } from '../i18n/translate';
import type { HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import {
  backArrow,
  confirmButton,
  doneButton,
  modalEntry,
  saveButton,
  stackEntry,
  type HeaderParams,
} from '../navigation/screenEntry.component';

interface Params extends HeaderParams {
  leftActionDisabled?: boolean;
  leftButtonType?: HeaderButtonProps['type'];
  leftText?: string;
  rightActionDisabled?: boolean;
}

export const EditTagModal = modalEntry(
  Modals.TAGS_DETAIL,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('editTag'),
    left: backArrow(),
    right: saveButton(params),
    slide: 'fromRight',
  }),
);

/**
 * The spread parameters come first, so that the right button's own disabled flag replaces any that
 * they contain.
 */
export const TagsListModal = modalEntry<Params>(
  Modals.TAGS,
  () => PlaceholderScreen,
  (params) => ({
    title: params.title,
    left: {
      type: params.leftButtonType,
      text: params.leftText,
      onPress: params.leftAction,
      disabled: params.leftActionDisabled,
    },
    right: confirmButton(params.rightText ?? '', { ...params, disabled: params.rightActionDisabled }),
    slide: 'fromRight',
  }),
);

/**
 * Only the right action is passed on to the button; the other parameters have no effect on this
 * header.
 */
export const TagsFTUModal = modalEntry(
  Modals.TAGS_FTU,
  () => PlaceholderScreen,
  ({ rightAction }) => ({
    title: translate('tagsFTU.header'),
    right: doneButton({ rightAction }, 'back'),
  }),
);

export const ContactTagsEntry = stackEntry(RouteNames.CONTACT_TAGS, () => PlaceholderScreen);
