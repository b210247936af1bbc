/*
 * Describes the money screens to the navigator: which route name opens which container, and what
 * its header shows. Modals are built with modalEntry, while the contact's money list and detail
 * are plain ScreenEntry objects. Titles and buttons are computed from the route params, so a
 * screen changes its own header by setting params such as rightAction, disabled or total.
 * Containers are handed over inside functions and looked up when those are called.
 */
import { formatCurrency } from '../formatting/currency';
import { translate } from '../i18n/translate';
import { displayNameHeader, TwoLineTitle } from '../navigation/headers/Header.component';
import HeaderButton, { type HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import { NavigationService } from '../navigation/NavigationService';
import { Modals, RouteNames } from '../navigation/routes';
import {
  backArrow,
  cancelButton,
  confirmButton,
  doneButton,
  modalEntry,
  paramOptions,
  textButton,
  type HeaderParams,
  type ScreenEntry,
} from '../navigation/screenEntry.component';
import { useIsPaymentsUsed } from '../state/appHooks';
import { MoneyDetailsContainer } from './details/MoneyDetails.container';
import { EditInvoiceContainer } from './editor/EditInvoice.container';
import { EditMoneyItemContainer } from './items/EditMoneyItem.container';
import { InvoiceItemsListContainer } from './items/InvoiceItemsList.container';
import { MoneyListContainer } from './list/MoneyList.container';
import { MoneyPreviewScreen } from './preview/MoneyPreview.screen';
import { PaymentPreviewContainer } from './preview/PaymentPreview.container';

/**
 * Every field is optional because the screens share this type and each reads just the few it
 * needs; the header code has to cope with an absent value.
 */
interface Params extends HeaderParams {
  contact?: object;
  contactName?: string;
  displayName?: string;
  isFTU?: boolean;
  isNewInvoice?: boolean;
  total?: number;
  type?: string;
}

/** An invoice can't proceed until the payments explainer has been seen. */
const PaymentsNextButton = (props: HeaderButtonProps) =>
  useIsPaymentsUsed() ? <HeaderButton {...props} /> : null;

/**
 * An absent flag counts as false and gives the edit title, so a caller that opens a new invoice
 * has to pass true.
 */
const getEditorTitle = (isNewInvoice?: boolean): string =>
  translate(`invoicing.${isNewInvoice ? 'newInvoice' : 'editInvoice'}`);

export const EditInvoiceModal = modalEntry<Params>(
  Modals.EDIT_MONEY,
  () => EditInvoiceContainer,
  (params) => {
    // With isFTU set, the spread below adds nothing and the plain addInvoice title is what
    // remains. Otherwise displayNameHeader supplies a header with the name and the new or edit
    // title.
    const { displayName, isFTU, isNewInvoice, rightAction, disabled } = params;
    const next = textButton(translate('next'), { onPress: rightAction, disabled });
    const title = getEditorTitle(isNewInvoice);
    return {
      title: translate('invoicing.addInvoice'),
      left: cancelButton(),
      options: {
        ...(!isFTU && displayNameHeader({ displayName, title })),
        // Rendered as an element because PaymentsNextButton calls a hook, which React allows only
        // while a component renders. Standing after the spread, it also wins over a headerRight
        // that the spread might bring.
        headerRight: () => <PaymentsNextButton position="right" {...next} />,
      },
    };
  },
);

/**
 * Shares its container with EditMoneyItemPresentation. This entry slides in from the right and
 * goes back with an arrow; the other has a cancel button and the title for a new item.
 */
export const EditMoneyItem = modalEntry(
  Modals.EDIT_MONEY_ITEM,
  () => EditMoneyItemContainer,
  (params) => ({
    title: translate('invoicing.editLineItem'),
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
  }),
);

export const InvoiceItemsList = modalEntry<Params>(
  Modals.MONEY_ITEMS_LIST,
  () => InvoiceItemsListContainer,
  (params) => ({
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
    options: {
      // The subtitle shows the total held in the params, so the list has to update that param
      // whenever its lines change.
      headerTitle: () => (
        <TwoLineTitle
          subtitle={`${translate('invoicing.total')} ${formatCurrency(params.total)}`}
          title={translate('invoicing.addLineItems')}
        />
      ),
    },
  }),
);

/**
 * Here an absent isNewInvoice means a new invoice, the opposite of the editor's default, so an
 * existing invoice must be passed with false. The contact and this flag are taken out before the
 * remaining params go to the confirm button.
 */
export const PaymentPreview = modalEntry<Params>(
  Modals.PAYMENT_PREVIEW_SHARE,
  () => PaymentPreviewContainer,
  ({ contact, isNewInvoice = true, ...params }) => ({
    // The editor below has taken the saved invoice's id, so going back is all it takes.
    left: backArrow(),
    right: confirmButton(params.rightText ?? '', params),
    slide: 'fromRight',
    options: displayNameHeader({ contact, title: getEditorTitle(isNewInvoice) }),
  }),
);

export const EditMoneyItemPresentation = modalEntry(
  Modals.EDIT_MONEY_ITEM_PRESENTATION,
  () => EditMoneyItemContainer,
  (params) => ({
    title: translate('invoicing.newItem'),
    left: cancelButton(),
    right: doneButton(params),
  }),
);

/**
 * The name arrives as contactName here and not as displayName, so it is mapped for the header.
 */
export const MoneyPreview = modalEntry<Params>(
  Modals.MONEY_PREVIEW,
  () => MoneyPreviewScreen,
  ({ contactName }) => ({
    right: textButton(translate('cancel'), { onPress: NavigationService.back }),
    options: displayNameHeader({ displayName: contactName, title: translate('invoicing.invoicePreview') }),
  }),
);

export const ContactMoneyEntry: ScreenEntry = {
  name: RouteNames.CONTACT_MONEY,
  getComponent: () => MoneyListContainer,
  options: paramOptions<Params>(({ displayName, rightAction }) => ({
    ...displayNameHeader({ displayName, title: translate('activityFeed.money.money') }),
    // Without a rightAction there is nothing to press, and the header shows no add button until
    // the screen has set one.
    headerRight: () =>
      rightAction && (
        <HeaderButton
          accessibilityLabel={translate('invoicing.addInvoice')}
          onPress={rightAction}
          position="right"
          type="add-button"
        />
      ),
  })),
};

export const ContactMoneyDetailEntry: ScreenEntry = {
  name: RouteNames.CONTACT_MONEY_DETAIL,
  // Any type other than 'invoice', including none at all, gets the quote title and, by the check
  // below, no menu button.
  getComponent: () => MoneyDetailsContainer,
  options: paramOptions<Params>(({ contact, disabled, rightAction, type }) => ({
    ...displayNameHeader({
      contact,
      title: translate(`activityFeed.money.${type === 'invoice' ? 'invoice' : 'quote'}Details`),
    }),
    headerRight: () =>
      type === 'invoice' && (
        <HeaderButton
          accessibilityLabel={translate('money.menu')}
          disabled={disabled}
          iconSize={20}
          name="more_vertical"
          onPress={rightAction}
          type="icon"
        />
      ),
  })),
};
