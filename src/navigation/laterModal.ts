/*
 * Defines the parameters that the headers of placeholder modals may read, and the helper that
 * makes a screen entry from a route name and a header description. Entries made here share one
 * placeholder component, while their options come from modalOptions.
 */
import type { recordConversationHeader } from '../conversations/conversationHeader.component';
import type { HeaderButtonProps } from './headers/HeaderButton.component';
import { PlaceholderScreen } from './Placeholder.screen';
import type { RouteName } from './routes';
import { modalOptions, type HeaderParams, type ScreenEntry } from './screenEntry.component';

/** What the headers below read beside the usual: parameters of the openers and of the screens to come. */
export interface LaterParams
  extends HeaderParams, Omit<Parameters<typeof recordConversationHeader>[0], 'contact'> {
  addedContact?: object;
  communicationTemplate?: { title?: string; content?: string; mediaType?: string };
  /**
   * Left out of the inherited parameters and declared again, so that the looser object type does
   * not clash with theirs.
   */
  contact?: object;
  contactName?: string;
  count?: number;
  displayName?: string;
  doneAction?: () => void;
  id?: string;
  isDialer?: boolean;
  isFTU?: boolean;
  isModal?: boolean;
  isNewConversation?: boolean;
  isNewInvoice?: boolean;
  isScreen?: boolean;
  leftActionDisabled?: boolean;
  leftButtonType?: HeaderButtonProps['type'];
  leftText?: string;
  noteId?: string;
  noteType?: string;
  onBack?: () => void;
  onCancel?: () => void;
  onChangeText?: (text: string) => void;
  onClear?: () => void;
  onRightPress?: () => void;
  query?: string;
  rightActionDisabled?: boolean;
  shouldDisableHorizontalTransition?: boolean;
  templateAction?: () => void;
  /** Set while the template is incomplete. */
  templateActionEnabled?: boolean;
  toggleDialer?: () => void;
  total?: number;
}

/**
 * Taken from modalOptions itself, so a change of its callback type shows up in the rows at compile
 * time.
 */
export type Describe = Parameters<typeof modalOptions<LaterParams>>[0];

export const later = (name: RouteName, describe: Describe): ScreenEntry => ({
  name,
  // To give a row its real screen, replace this component; the header description can stay.
  getComponent: () => PlaceholderScreen,
  options: modalOptions<LaterParams>(describe),
});
