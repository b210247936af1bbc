/*
 * Pairs each modal route with a function that builds its title and header buttons, mostly from the
 * route's parameters, so translations are looked up when that function runs and not when the
 * module loads. The snooze modal differs: it is a small stack of its own, entered here as one
 * screen. The modal registry takes only the values of the exported record, so the route name
 * inside an entry is what counts there, not its key.
 */
import { createStackNavigator } from '@react-navigation/stack';
import { translate } from '../i18n/translate';
import { displayNameHeader } from './headers/Header.component';
import { later } from './laterModal';
import { NavigationService } from './NavigationService';
import { Modals } from './routes';
import { cancelButton, doneButton, saveButton, textButton, type ScreenEntry } from './screenEntry.component';

/**
 * Created once at module level: a stack made during render would be a new component type each time
 * and would remount its screens.
 */
const SnoozeStack = createStackNavigator();

/**
 * The stack names no initial route, so it opens on the first entry; the main screen has to stay
 * ahead of the auto-reply editor.
 */
const snoozeScreens = [
  later(Modals.SNOOZE_MODAL_MAIN, (params) => ({
    title: translate('snooze.doNotDisturb'),
    left: cancelButton(),
    right: doneButton(params),
  })),
  later(Modals.SNOOZE_MODAL_EDIT_AUTOREPLY, (params) => ({
    title: translate('autoReplyMessageEditScreen.title'),
    left: cancelButton(),
    right: saveButton(params),
  })),
];

function SnoozeModalNavigator() {
  return (
    <SnoozeStack.Navigator
      screenOptions={{ cardOverlayEnabled: true, headerMode: 'screen', headerStatusBarHeight: 10 }}
    >
      {snoozeScreens.map((entry) => (
        <SnoozeStack.Screen {...entry} key={entry.name} />
      ))}
    </SnoozeStack.Navigator>
  );
}

/** The same for the modals that lie lower, so that the screen beneath shows above them. */
export const laterPresentationModals = {
  CallFTUModal: later(Modals.CALL_FTU, () => ({ title: translate('callFTU.title'), left: cancelButton() })),
  EditContactDetailsModal: later(Modals.EDIT_CONTACT_DETAILS, (params) => ({
    title: params.title,
    left: cancelButton({ onPress: params.leftAction }),
    right: saveButton(params),
    ...(params.isScreen && { slide: 'fromRight', options: { headerStatusBarHeight: undefined } }),
  })),
  EditMoneyItemPresentation: later(Modals.EDIT_MONEY_ITEM_PRESENTATION, (params) => ({
    title: translate('invoicing.newItem'),
    left: cancelButton(),
    right: doneButton(params),
  })),
  MoneyPreview: later(Modals.MONEY_PREVIEW, ({ contactName }) => ({
    right: textButton(translate('cancel'), { onPress: NavigationService.back }),
    options: displayNameHeader({ displayName: contactName, title: translate('invoicing.invoicePreview') }),
  })),
  SnoozeFTUModal: later(Modals.SNOOZE_FTU, ({ doneAction }) => ({
    title: translate('snooze.ftu.title'),
    right: {
      ...textButton(translate('done'), { onPress: doneAction, backType: 'back' }),
      trackId: 'close-snooze-ftu-modal',
    },
  })),
  SnoozeModal: {
    name: Modals.SNOOZE,
    // Returns the navigator component without rendering it. The outer header is hidden because the
    // inner screens bring their own, and two would be stacked otherwise.
    getComponent: () => SnoozeModalNavigator,
    options: { headerShown: false },
  } satisfies ScreenEntry,
  TagsFTUModal: later(Modals.TAGS_FTU, ({ rightAction }) => ({
    title: translate('tagsFTU.header'),
    right: doneButton({ rightAction }, 'back'),
  })),
  WhatsNewModal: later(Modals.WHATS_NEW, () => ({ left: cancelButton() })),
};
