import { formatCurrency } from '../formatting/currency';
import { translate } from '../i18n/translate';
import { displayNameHeader, TwoLineTitle } from '../navigation/headers/Header.component';
import HeaderButton, { type HeaderButtonProps } from '../navigation/headers/HeaderButton.component';
import { NavigationService } from '../navigation/NavigationService';
import { PlaceholderScreen } from '../navigation/Placeholder.screen';
import { Modals, RouteNames } from '../navigation/routes';
import {
  backArrow,
  cancelButton,
  confirmButton,
  doneButton,
  modalEntry,
  stackEntry,
  textButton,
  type HeaderParams,
} from '../navigation/screenEntry.component';
import { useIsPaymentsUsed } from '../state/appHooks';

interface Params extends HeaderParams {
  contact?: object;
  contactName?: string;
  displayName?: string;
  isFTU?: boolean;
  isNewInvoice?: boolean;
  total?: number;
}

/** Until the explainer of payments was passed, an invoice goes no further. */
const PaymentsNextButton = (props: HeaderButtonProps) =>
  useIsPaymentsUsed() ? <HeaderButton {...props} /> : null;

export const EditInvoiceModal = modalEntry<Params>(
  Modals.EDIT_MONEY,
  () => PlaceholderScreen,
  (params) => {
    const { contact, displayName, isFTU, isNewInvoice, leftAction, rightAction, disabled } = params;
    const next = textButton(translate('next'), { onPress: rightAction, disabled });
    const title = translate(`invoicing.${isNewInvoice ? 'newInvoice' : 'editInvoice'}`);
    return {
      title: translate('invoicing.addInvoice'),
      left: cancelButton({ onPress: leftAction, backType: leftAction ? undefined : 'back' }),
      options: {
        ...(!isFTU && displayNameHeader({ contact, displayName, title })),
        headerRight: () => <PaymentsNextButton position="right" {...next} />,
      },
    };
  },
);

export const EditMoneyItem = modalEntry(
  Modals.EDIT_MONEY_ITEM,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('invoicing.editLineItem'),
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
  }),
);

export const InvoiceItemsList = modalEntry<Params>(
  Modals.MONEY_ITEMS_LIST,
  () => PlaceholderScreen,
  (params) => ({
    left: backArrow(),
    right: doneButton(params),
    slide: 'fromRight',
    options: {
      headerTitle: () => (
        <TwoLineTitle
          subtitle={`${translate('invoicing.total')} ${formatCurrency(params.total)}`}
          title={translate('invoicing.addLineItems')}
        />
      ),
    },
  }),
);

export const PaymentPreview = modalEntry<Params>(
  Modals.PAYMENT_PREVIEW_SHARE,
  () => PlaceholderScreen,
  (params) => ({
    left: backArrow({ onPress: params.leftAction, backType: 'back' }),
    right: confirmButton(params.rightText ?? '', params),
    slide: 'fromRight',
    options: displayNameHeader({ contact: params.contact, title: translate('invoicing.newInvoice') }),
  }),
);

export const EditMoneyItemPresentation = modalEntry(
  Modals.EDIT_MONEY_ITEM_PRESENTATION,
  () => PlaceholderScreen,
  (params) => ({
    title: translate('invoicing.newItem'),
    left: cancelButton(),
    right: doneButton(params),
  }),
);

export const MoneyPreview = modalEntry<Params>(
  Modals.MONEY_PREVIEW,
  () => PlaceholderScreen,
  ({ contactName }) => ({
    right: textButton(translate('cancel'), { onPress: NavigationService.back }),
    options: displayNameHeader({ displayName: contactName, title: translate('invoicing.invoicePreview') }),
  }),
);

export const ContactMoneyEntry = stackEntry(RouteNames.CONTACT_MONEY, () => PlaceholderScreen);
export const ContactMoneyDetailEntry = stackEntry(RouteNames.CONTACT_MONEY_DETAIL, () => PlaceholderScreen);
