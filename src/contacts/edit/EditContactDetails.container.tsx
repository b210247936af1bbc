/*
 * Runs the form for adding or editing a contact, from loading to saving, deleting and leaving.
 * useFormContact supplies the edited form together with the contact as it was opened, and the
 * difference between the two decides what is stored and whether there is something to lose on
 * leaving. Inputs report their errors through the context, which turns saving off while one
 * remains. A save stores the form, records the event and then navigates, in that order, so a
 * failure keeps the user on the form with everything typed.
 */
import { useEffect, useMemo, useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { trackContactAddOrEdit } from '../../analytics/trackContactAddOrEdit';
import InfoPageScreen from '../../components/InfoPage.component';
import { moveWaitingText } from '../../conversations/compose/drafts';
import { translate } from '../../i18n/translate';
import { LocaleActions } from '../../locales/LocaleActions';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import type { RouteName } from '../../navigation/routes';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { getIsNetworkConnected } from '../../session/sessionSelectors';
import { dispatch } from '../../state/access';
import { AppActions } from '../../state/AppActions';
import { useAppSelector } from '../../state/hooks';
import { AddContactPicture } from '../../static/images/contactPictures';
import { logError } from '../../utils/logError';
import { useRunOnce } from '../../utils/useRunOnce';
import { CompanyActions } from '../companies/CompanyActions';
import { ContactActions } from '../ContactActions';
import { reportSaveFailure, saveContacts } from '../saveContacts';
import EditContactDetailsScreen from './EditContactDetails.screen';
import { EditContactDetailsContext, type EditRequirements } from './EditContactDetailsContext';
import { condenseFormState, defaultContactState, editToSave } from './editContactFormState';
import type { FormContact } from './formContact';
import { useFormContact } from './useFormContact';

interface Props {
  /** The local id of the contact to edit. */
  kid?: string;
  isNewContact?: boolean;
  seedContact?: Partial<FormContact>;
  /** Takes the place of this screen after saving. */
  onDoneRoute?: RouteName;
  onDoneExtraData?: object;
  shouldShowPostAddSuccessScreen?: boolean;
  additionalEditRequirements?: EditRequirements;
}

const FirstUsePage = () => (
  <InfoPageScreen
    buttons={[
      {
        type: 'primary',
        text: translate('addContactsFTU.tryItOut'),
        onPress: () => dispatch(AppActions.setManualAddContactFTU()),
      },
    ]}
    header={translate('addContactsFTU.manualTitle')}
    marginTop={100}
    picture={<AddContactPicture />}
    text={translate('addContactsFTU.manualDescription')}
  />
);

/**
 * Resolves with the contact's local id. A contact that was deleted meanwhile is added again, so that nothing typed is
 * lost.
 */
async function storeForm(opened: FormContact | null, edited: FormContact): Promise<string> {
  // Without an opened contact both ids are set to null, so the entry is saved as a new contact
  // even if the form still carries ids of an old one.
  const entry = opened
    ? editToSave(opened, edited)
    : condenseFormState({ ...edited, id: null, contactId: null });
  const [localId] = await saveContacts([entry]);
  // Runs after the save, so a failed save moves no text. Old and new numbers are paired by field:
  // if a field went from 555-0100 to 555-0199, the call gets both, and for a removed number the
  // second argument is undefined. Nothing waits for the result.
  for (const { field, number } of opened?.phoneNumbers ?? [])
    void moveWaitingText(number, edited.phoneNumbers.find((phone) => phone.field === field)?.number);
  return localId;
}

/** What a save would store now, and what it would have stored when the form was opened. */
function compareForms(
  stored: FormContact | null | undefined,
  edited: FormContact,
  seed?: Props['seedContact'],
) {
  // Both sides go through condenseFormState, so what it leaves out can't pass for an edit. The
  // seed belongs to the opened side, and a form that was merely prefilled therefore counts as
  // unchanged.
  if (!stored)
    return { input: condenseFormState(edited), opened: condenseFormState(defaultContactState(seed)) };
  const { opened, ...input } = editToSave(stored, edited);
  return { input, opened };
}

function EditContactDetails(props: Props) {
  const {
    kid,
    additionalEditRequirements,
    onDoneRoute,
    onDoneExtraData,
    shouldShowPostAddSuccessScreen = true,
  } = props;
  const canDelete = useAppSelector(({ session }) =>
    Boolean(session.currentUser.permissions.contact.canDeleteContact),
  );
  const isManualAddContactUsed = useAppSelector(({ app }) => app.isManualAddContactUsed);
  const { formContact, setFormContact, opened } = useFormContact(kid, props.seedContact);
  const [isExpanded, setIsExpanded] = useState(false);
  const [invalidInputs, setInvalidInputs] = useState<string[]>([]);
  // The prop can mark an opened contact as new, which affects the layout, the tracking and the
  // screen after saving. storeForm goes by opened alone and still saves such a contact as an edit.
  const isNewContact = !opened || Boolean(props.isNewContact);
  // One of the two names is enough. While opened is undefined the form has no basis to compare
  // with, so saving stays off.
  const isSavable =
    opened !== undefined &&
    Boolean(formContact.givenName || formContact.familyName) &&
    invalidInputs.length === 0;

  // The memo keeps setHasError the same between renders. useReportError has it among its effect's
  // dependencies, so a new function on each render would withdraw and report an error again,
  // change invalidInputs and so cause the next render, without end.
  const context = useMemo(
    () => ({
      additionalEditRequirements,
      shouldCheckRequired: true,
      setHasError: (hasError: boolean, inputId: string) =>
        setInvalidInputs((ids) => (hasError ? [...ids, inputId] : ids.filter((id) => id !== inputId))),
    }),
    [additionalEditRequirements],
  );

  const isConnected = useAppSelector(getIsNetworkConnected);
  // Runs on mount and again when the connection changes, so lists that couldn't be fetched offline
  // are asked for once the network is back.
  useEffect(() => {
    dispatch(LocaleActions.listCountries());
    dispatch(CompanyActions.fetch());
  }, [isConnected]);

  const allowLeaving = useAskBeforeLeaving({
    ...compareForms(opened, formContact, props.seedContact),
    asksOnBack: isSavable,
  });
  const leaveAfterSaving = (localId: string) => {
    // Comes before any navigation, because the form still differs from the opened contact and
    // would otherwise set off the question about unsaved changes.
    allowLeaving();
    // With a route given, the success screen is skipped. contactId follows the spread, so the
    // extra data can't override the local id.
    if (onDoneRoute)
      return NavigationService.replaceTop(onDoneRoute, { ...onDoneExtraData, contactId: localId });
    NavigationService.back();
    if (isNewContact && shouldShowPostAddSuccessScreen)
      NavigationShortcuts.showAddContactDone({
        contactType: formContact.contactType ?? undefined,
        kid: localId,
      });
  };

  // Resolves with true only after the form was stored and left. An unsavable form and a failed
  // save both give false and stay on screen.
  const saveContact = useRunOnce(async () => {
    if (!isSavable) return false;
    try {
      const localId = await storeForm(opened, formContact);
      trackContactAddOrEdit(isNewContact, condenseFormState(formContact), { type: AnalyticsEvents.MANUAL });
      Keyboard.dismiss();
      leaveAfterSaving(localId);
      return true;
    } catch (error) {
      reportSaveFailure(error);
      return false;
    }
  });

  useHeaderActions({ disabled: !isSavable, rightAction: saveContact });

  const handleDeleteContact = () => {
    // Deleting needs the local id. Without one the problem is logged and the form stays open.
    if (!formContact.id) return logError('No ID on form contact. Cannot delete');
    dispatch(ContactActions.softDeleteContacts([formContact.id]));
    allowLeaving();
    NavigationService.back();
    Analytics.trackClick(AnalyticsEvents.DELETE_CONTACT, { source: AnalyticsEvents.EDIT_DETAILS });
  };

  // The early returns follow the last hook, since React needs the same hooks on each render.
  // Undefined shows nothing, whereas null goes on as a new contact.
  if (opened === undefined) return null;
  if (isNewContact && !isManualAddContactUsed) return <FirstUsePage />;
  return (
    <EditContactDetailsContext value={context}>
      <EditContactDetailsScreen
        canDelete={canDelete}
        formContact={formContact}
        handleDeleteContact={handleDeleteContact}
        isBasic={isNewContact && !isExpanded}
        isNewContact={isNewContact}
        setFormContact={setFormContact}
        toggleBasic={() => setIsExpanded(true)}
      />
    </EditContactDetailsContext>
  );
}

export const EditContactDetailsContainer = routeParams(EditContactDetails);
