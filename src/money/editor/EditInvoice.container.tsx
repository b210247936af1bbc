/*
 * Loads an invoice, or what a new one needs, and edits it until it is saved as a draft or taken on
 * to the payment preview. EditInvoice owns loading and retrying. InvoiceEditor keeps the fields in
 * local state but the lines in the store, and startSaving joins them into one draft for both ways
 * of saving. After a save on the way to the preview, adoptSaved makes the answer the new baseline
 * for telling unsaved changes.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { from } from 'rxjs';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import ErrorPage from '../../components/ErrorPage.component';
import LoadingPlaceholder from '../../components/LoadingPlaceholder.component';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { PAYMENT_ITEMS } from '../../components/PlaceholderLayouts';
import { useObservable } from '../../database/useObservable';
import { getContactDisplayName } from '../../formatting/contactNames';
import { addDateUnit } from '../../formatting/dueDates';
import { showAlert } from '../../host/alert';
import { randomUuid } from '../../host/digest';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RouteParams } from '../../navigation/routeParams';
import type { Modals } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { dispatch, getState, type RootState } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useIsPaymentsUsed } from '../../state/appHooks';
import { useAppSelector } from '../../state/hooks';
import { useStableCallback } from '../../utils/useStableCallback';
import { InvoiceActions } from '../InvoiceActions';
import { getItemTotal, lineKey, quantityOf, toLines } from '../invoiceLines';
import { DUE_IN_DAYS, getInitialDateAnalytic, isCreditCardAllowed } from '../invoicingHelpers';
import { keepEdits } from '../layOverCurrent';
import type { InvoiceDraft, InvoiceFields, RemoteInvoice } from '../moneyTypes';
import { ProductActions } from '../ProductActions';
import { useSave } from '../useSave';
import { EditInvoiceScreen } from './EditInvoice.screen';
import { loadInvoice, toServiceId, type LoadedInvoice } from './loadInvoice';
import { PaymentsExplainer } from './PaymentsExplainer.component';

type Params = RouteParams[typeof Modals.EDIT_MONEY];

/**
 * Each method needs both of its conditions, and while the account details are missing, both come
 * out false.
 */
function getAllowedMethods({ accountDetails }: RootState) {
  const settings = accountDetails.details?.paymentSettings;
  return {
    allowPayment: Boolean(settings?.merchantSetUp) && isCreditCardAllowed(),
    allowPaypal: Boolean(settings?.paypalPaymentsReceivable && settings.paypalSetUp),
  };
}

/**
 * Runs once, as the initial state of the editor, so repeated attempts to save the same new invoice
 * send the same kid. Only a new invoice takes its payment methods from the account; a saved one
 * keeps its own.
 */
const getNewFields = ({ contact }: LoadedInvoice): InvoiceFields => ({
  kid: randomUuid(),
  title: `${getContactDisplayName({ contact })} Order`,
  dueDate: addDateUnit(new Date(), DUE_IN_DAYS[0], 'day'),
  ...getAllowedMethods(getState()),
});

/**
 * Setting invoiceId is what makes the editor treat the invoice as existing, since isNewInvoice is
 * derived from it.
 */
function getSavedFields(base: RemoteInvoice): InvoiceFields {
  const { id, dueDate, title, notes, allowPayment, allowPaypal } = base;
  return { base, invoiceId: id, dueDate, title, notes, allowPayment, allowPaypal };
}

/**
 * `dueDate` is the analytics value that the editor keeps, not the invoice's own date. Methods that
 * are off are filtered out, and the total is sent as text, 12.5 as "12.50".
 */
function trackSave({ invoiceId, items, allowPayment, allowPaypal }: InvoiceDraft, dueDate: string): void {
  Analytics.trackEvent(invoiceId ? AnalyticsEvents.INVOICE_EDITED : AnalyticsEvents.INVOICE_CREATED, {
    numberOfLineItems: items.length,
    paymentMethods: [allowPayment && 'credit cards', allowPaypal && 'payPal'].filter(Boolean),
    total: getItemTotal(items).toFixed(2),
    dueDate,
  });
}

/**
 * Resolves to true if leaving may go on: at once for discarding, and for "save draft" only after
 * the save has succeeded, because resolving with a promise waits for it. Cancelling or a failed
 * save gives false.
 */
const askAboutDraft = (saveDraft: () => Promise<boolean>): Promise<boolean> =>
  new Promise((resolve) =>
    showAlert(translate('invoicing.cancelDialog.title'), translate('invoicing.cancelDialog.description'), [
      {
        text: translate('invoicing.cancelDialog.discard'),
        style: 'destructive',
        onPress: () => resolve(true),
      },
      { text: translate('invoicing.cancelDialog.saveDraft'), onPress: () => resolve(saveDraft()) },
      { text: translate('cancel'), style: 'cancel', onPress: () => resolve(false) },
    ]),
  );

/** Fills the store's lines when the editor opens and empties them when it closes. */
function useInvoiceLines(stored: RemoteInvoice | null) {
  // `saved` is the baseline for detecting changes and `edited` is what goes into the store. They
  // start out equal and can part when lines are changed during a save.
  const [adopted, adoptLines] = useState(() => {
    const saved = toLines(stored?.items);
    return { saved, edited: saved };
  });
  const lines = useAppSelector(({ invoices }) => invoices.invoiceItems) ?? [];
  // Runs before the first paint, and again for each adoption, since that is a new object.
  useLayoutEffect(() => void dispatch(ProductActions.updateItems(adopted.edited)), [adopted]);
  // The empty dependency list ties the cleanup to closing the editor. Lines left behind would be
  // read by the next editor's first render, before its own are stored, and would count as held
  // lines there.
  useLayoutEffect(
    () => () => {
      dispatch(ProductActions.updateItems([]));
      dispatch(InvoiceActions.resetUpdatedInvoice());
    },
    [],
  );

  return { lines, savedLines: adopted.saved, adoptLines };
}

function InvoiceEditor({
  loaded,
  contactId,
  shouldHideEmail,
  shouldHideSMS,
  timelineId,
}: Params & { loaded: LoadedInvoice }) {
  const { contact } = loaded;
  const { lines, savedLines, adoptLines } = useInvoiceLines(loaded.stored);
  const [fields, setFields] = useState(() =>
    loaded.stored ? getSavedFields(loaded.stored) : getNewFields(loaded),
  );
  // Starts as the same object as `fields`, so a freshly opened editor has no unsaved fields.
  const [savedFields, setSavedFields] = useState(fields);
  const [dateAnalytic, setDateAnalytic] = useState(() => getInitialDateAnalytic(new Date(), fields.dueDate));
  const [hasHeldLines, setHasHeldLines] = useState(false);
  // Stays true once a line has been present, so a new invoice still asks on back after its last
  // line was deleted. The check of the flag keeps this update during render from looping.
  if (!hasHeldLines && lines.length > 0) setHasHeldLines(true);
  // The two flags are selected one by one because getAllowedMethods builds a new object on each
  // call, which a comparison by reference would take for a change.
  const isCCAllowed = useAppSelector((state) => getAllowedMethods(state).allowPayment);
  const isPayPalAllowed = useAppSelector((state) => getAllowedMethods(state).allowPaypal);
  const isPaymentsUsed = useIsPaymentsUsed();
  const { isSaving, save } = useSave<RemoteInvoice>();
  const isNewInvoice = !fields.invoiceId;

  const change = (changes: InvoiceFields) => setFields((current) => ({ ...current, ...changes }));

  /** Goes on from the saved invoice, with what the user has changed while it was saved. */
  const adoptSaved = useStableCallback((sent: InvoiceDraft, saved: RemoteInvoice) => {
    // The kept edits are laid over the saved values in `fields`, while savedFields gets the saved
    // values alone. Something typed during the save therefore still counts as unsaved afterwards.
    const { items, ...edits } = keepEdits({ ...fields, items: lines }, sent, saved);
    const adopted = getSavedFields(saved);
    setFields({ ...adopted, ...edits });
    setSavedFields(adopted);
    // With `sent` given as the current state too, there are no edits to keep, which yields the
    // lines as of the save.
    adoptLines({ saved: keepEdits(sent, sent, saved).items, edited: items });
  });

  const startSaving = (
    isDraft: boolean,
    onSettled: (saved: RemoteInvoice | null, sent: InvoiceDraft) => void,
  ): boolean => {
    // Captured once and handed back as `sent`, so that later edits can be told apart from what was
    // saved. Without a loaded contact, the contact id comes from the route.
    const draft = {
      ...fields,
      contact: contact ?? undefined,
      contactId: contact ? contact.contactId : toServiceId(contactId),
      items: lines,
    };
    const hasStarted = save(
      (settle) => dispatch(InvoiceActions.update(draft, isDraft, settle)),
      (saved) => {
        if (saved)
          SnackbarUtil.showSnackbar(
            translate('invoicing.invoiceSavedAsDraft'),
            undefined,
            undefined,
            'shortest',
          );
        onSettled(saved, draft);
      },
    );
    // Counts saves that were started, whatever their outcome.
    if (hasStarted) trackSave(draft, dateAnalytic);
    return hasStarted;
  };

  // Each path ends in `resolve`, including a save that could not start, so the dialog's promise
  // doesn't stay pending.
  const startDraft = (resolve: (isSaved: boolean) => void): void => {
    const hasStarted = startSaving(true, (saved) => {
      if (!saved) SnackbarUtil.showSnackbar(translate('errors.generic'));
      resolve(Boolean(saved));
    });
    if (!hasStarted) resolve(false);
  };

  /** Set if "Save draft" was chosen while another save ran. */
  const waitingDraft = useRef<(isSaved: boolean) => void>(undefined);
  // The alert holds on to this function while the editor renders again, so it has to see the
  // current isSaving and fields when pressed. During a running save it only stores the resolver,
  // and the effect below starts the draft later.
  const saveDraft = useStableCallback(
    () =>
      new Promise<boolean>((resolve) => {
        if (isSaving) waitingDraft.current = resolve;
        else startDraft(resolve);
      }),
  );
  // The ref is cleared before the draft starts, because that save changes isSaving as well and the
  // effect would otherwise find the same resolver again.
  const saveWaitingDraft = useEffectEvent(() => {
    const resolve = waitingDraft.current;
    waitingDraft.current = undefined;
    if (resolve) startDraft(resolve);
  });
  useEffect(() => void (!isSaving && saveWaitingDraft()), [isSaving]);

  // Opens the preview as soon as the save has started, without waiting for its answer. A failed
  // save leaves the fields and their baseline untouched, so the changes still count as unsaved.
  const goOn = () => {
    // The payment preview shows a failure.
    const hasStarted = startSaving(false, (saved, sent) => saved && adoptSaved(sent, saved));
    if (hasStarted)
      NavigationShortcuts.showPaymentPreview({
        contact: contact ?? undefined,
        isNewInvoice,
        shouldHideEmail,
        shouldHideSMS,
        timelineId,
      });
  };

  // One line with a quantity above 0 is enough to go on; lines with 0 alone keep the header button
  // disabled.
  const hasInvoiceItem = lines.some((line) => quantityOf(line) > 0);
  const hasUnsavedLines = isNewInvoice && hasHeldLines;
  useAskBeforeLeaving({
    input: { fields, lines },
    // A save that still runs may fail.
    opened: { fields: savedFields, lines: savedLines },
    asksOnBack: hasUnsavedLines,
    ask: isNewInvoice ? () => askAboutDraft(saveDraft) : undefined,
  });
  useHeaderActions({
    displayName: getContactDisplayName({ contact }),
    isFTU: !isPaymentsUsed,
    isNewInvoice,
    disabled: !hasInvoiceItem || isSaving,
    rightAction: goOn,
  });

  // Stands below all hooks, so their order stays the same when the explainer gives way to the
  // editor.
  if (!isPaymentsUsed) return <PaymentsExplainer onContinue={() => dispatch(AppActions.setPaymentsFTU())} />;
  return (
    <EditInvoiceScreen
      deleteItem={(line) =>
        dispatch(
          ProductActions.updateItems(
            (getState().invoices.invoiceItems ?? []).filter((other) => lineKey(other) !== lineKey(line)),
          ),
        )
      }
      hasInvoiceItem={hasInvoiceItem}
      invoiceItems={lines}
      isCCAllowed={isCCAllowed}
      isPayPalAllowed={isPayPalAllowed}
      localInvoice={fields}
      updateDateAnalytic={setDateAnalytic}
      updateInvoice={change}
    />
  );
}

function EditInvoice(params: Params) {
  // An invoice that is begun for someone else leads back to the open one, which must not go to them.
  const [opened] = useState(params);
  const { contactId, invoiceId } = opened;
  const isOnline = useAppSelector(({ session }) => session.isNetworkConnected);
  // Each call starts a new load. Passed to useState as a function, it runs for the first render
  // only; a retry calls it and stores the new source.
  const load = () => from(loadInvoice(contactId, invoiceId));
  const [source, setSource] = useState(load);
  const { value: loaded, hasFailed } = useObservable(source);
  const [wasOnline, setWasOnline] = useState(isOnline);
  // A change of connection, in either direction, repeats a failed load only. A running load or an
  // open editor keeps its source, so going offline doesn't discard what was entered.
  if (wasOnline !== isOnline) {
    setWasOnline(isOnline);
    if (hasFailed) setSource(load());
  }
  // Disables the header until the invoice is loaded, then passes nothing and leaves it to
  // InvoiceEditor.
  useHeaderActions(loaded ? {} : { disabled: true, isNewInvoice: !invoiceId });
  if (hasFailed)
    return (
      <ErrorPage
        onRetry={() => setSource(load())}
        text={translate(isOnline ? 'errors.generic' : 'errors.checkConnection')}
      />
    );
  return loaded ? <InvoiceEditor {...opened} loaded={loaded} /> : <LoadingPlaceholder type={PAYMENT_ITEMS} />;
}

export const EditInvoiceContainer = routeParams(EditInvoice);
