/*
 * Connects the tag pages to their routes and builds their headers. A page sets its handlers and
 * labels as route parameters, and the functions here turn these into buttons, so a header changes
 * whenever its page sets new ones. The parameter names must therefore match those that the pages
 * use.
 */
import { translate } from '../i18n/translate';
import { displayNameHeader } from '../navigation/headers/Header.component';
import HeaderButton, { type HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import { Modals, RouteNames } from '../navigation/routes';
import {
  backArrow,
  confirmButton,
  doneButton,
  modalEntry,
  paramOptions,
  saveButton,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { ContactTagsContainer } from './contact/ContactTags.container';
import TagsFTU from './contact/TagsFTU.component';
import { EditTagContainer } from './manager/EditTag.screen';
import TagsListContainer from './manager/TagsList.container';

/**
 * These extra fields let the tag list swap both header buttons when it enters or leaves edit mode.
 */
interface Params extends HeaderParams {
  leftActionDisabled?: boolean;
  leftButtonType?: HeaderButtonProps['type'];
  leftText?: string;
  rightActionDisabled?: boolean;
}

export const EditTagModal = modalEntry(
  Modals.TAGS_DETAIL,
  () => EditTagContainer,
  (params) => ({
    title: translate('editTag'),
    left: backArrow(),
    right: saveButton(params),
    slide: 'fromRight',
  }),
);

/**
 * The list sets a left text only in edit mode, so the title is centred just then. Until the page
 * has set a right text, the button gets an empty one.
 */
export const TagsListModal = modalEntry<Params>(
  Modals.TAGS,
  () => TagsListContainer,
  (params) => ({
    title: params.title,
    left: {
      type: params.leftButtonType,
      text: params.leftText,
      onPress: params.leftAction,
      disabled: params.leftActionDisabled,
    },
    right: confirmButton(params.rightText ?? '', { ...params, disabled: params.rightActionDisabled }),
    ...(params.leftText ? { options: { headerTitleAlign: 'center' } } : {}),
    slide: 'fromRight',
  }),
);

export const TagsFTUModal = modalEntry(
  Modals.TAGS_FTU,
  () => TagsFTU,
  ({ rightAction }) => ({
    title: translate('tagsFTU.header'),
    right: doneButton({ rightAction }, 'back'),
  }),
);

export const ContactTagsEntry: ScreenEntry = {
  name: RouteNames.CONTACT_TAGS,
  // A function, so the container is looked up when the route asks for it.
  getComponent: () => ContactTagsContainer,
  options: paramOptions<HeaderParams & { givenName: string }>(({ givenName, rightAction }) => ({
    ...displayNameHeader({ displayName: givenName, title: translate('tags') }),
    // The add button runs the handler that the contact's tag page has set, which opens the sheet
    // or the introduction.
    headerRight: () => (
      <HeaderButton
        accessibilityLabel={translate('addTag')}
        onPress={rightAction}
        position="right"
        type="add-button"
      />
    ),
  })),
};
