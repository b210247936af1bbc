/*
 * Turns a cropped photo of a card into a saved contact. The photo is read as base64 and dispatched
 * for transcription, the answer comes back through the store's snap state, and its texts become
 * rows that the user can edit. Saving first creates or updates the company, then writes the
 * contact and opens the done page. The stage state follows this path and decides when Save is
 * enabled, when the timeout runs and whether leaving needs a question.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { AnalyticsEvents } from '../analytics/AnalyticsEvents';
import { trackContactAddOrEdit } from '../analytics/trackContactAddOrEdit';
import InfoPageScreen from '../components/InfoPage.component';
import { updateOrCreateCompany } from '../contacts/companies/companiesGql';
import type { CompanyEntry } from '../contacts/contactEntries';
import { FilterByContactType } from '../contacts/contactTypeUtils';
import { getInitialFields } from '../contacts/getInitialFields';
import { reportSaveFailure, saveContacts } from '../contacts/saveContacts';
import { showAlert } from '../host/alert';
import { readAsBase64 } from '../host/files';
import { translate } from '../i18n/translate';
import { routeParams } from '../navigation/NavigationParameters.component';
import { NavigationService } from '../navigation/NavigationService';
import { NavigationShortcuts } from '../navigation/NavigationShortcuts';
import { RouteNames } from '../navigation/routes';
import { useAskBeforeLeaving } from '../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../navigation/useHeaderActions';
import { dispatch } from '../state/access';
import { useAppSelector } from '../state/hooks';
import { UnreadCardPicture } from '../static/images/tagPictures';
import { logError } from '../utils/logError';
import { useTimeout } from '../utils/timerHooks';
import { useRunOnce } from '../utils/useRunOnce';
import {
  companyNameOf,
  contactOf,
  getKindOptions,
  validateSnapFields,
  type CardRow,
  type ScannedContact,
} from './cardRows';
import { SnapActions } from './SnapActions';
import SnapContactScreen from './SnapContact.screen';

const WRITE_TIMEOUT_MS = 8000;

/** Has the photo transcribed for as long as the form is open. */
function useTranscription(cropUri: string) {
  // The store outlives this form, so the last card's result is cleared before the new photo is
  // read. Otherwise its texts would show as this card's rows.
  useEffect(() => {
    // Reading the file can't be cancelled. The flag keeps an image that arrives after closing from
    // starting a transcription.
    let isOpen = true;
    dispatch(SnapActions.clearTranscription());
    readAsBase64(cropUri).then(
      (image) => isOpen && dispatch(SnapActions.transcribe(image)),
      (error) => logError('An error occured while retrieving the cropped image', error),
    );
    return () => {
      isOpen = false;
      dispatch(SnapActions.clearTranscription());
    };
  }, [cropUri]);
  return useAppSelector(({ snap }) => snap);
}

/**
 * A missing or empty name gives no company and sends no request.
 */
async function getCompany(companyName?: string): Promise<CompanyEntry | undefined> {
  if (!companyName) return undefined;
  const saved = await updateOrCreateCompany({ companyName });
  return { id: saved.id, companyName: saved.companyName };
}

function showSnapCamera(): void {
  dispatch(SnapActions.clearTranscription());
  NavigationService.back();
}

/**
 * The alert's only button leads to the contacts and not back to the form, since the write may
 * still succeed and a second try could add the contact twice.
 */
const showTimeoutAlert = () =>
  showAlert(translate('snap.couldNotAddContact'), translate('snap.couldNotCreateContact'), [
    { text: translate('ok'), onPress: () => NavigationService.navigate(RouteNames.CONTACTS) },
  ]);

function SnapContact({ cropUri = '' }: { cropUri?: string }) {
  const navigation = useNavigation();
  const { errors, isTranscribing, transcription } = useTranscription(cropUri);
  // The function itself is passed, so React calls it for the first render only and the options
  // stay the same array afterwards.
  const [options] = useState(getKindOptions);
  const [contactType, setContactType] = useState<string>(FilterByContactType.LEAD);
  // Undefined until the first edit, so the rows follow the transcription when it arrives. The
  // first edit starts from readRows, and from then on the edited copy is shown.
  const [editedRows, setEditedRows] = useState<CardRow[]>();
  // Goes from review through company and write to ended. A failure leads back to review, and the
  // timeout leads from write to ended.
  const [stage, setStage] = useState<'review' | 'company' | 'write' | 'ended'>('review');
  const readRows = transcription ? getInitialFields(options, transcription) : [];
  const rows = editedRows ?? readRows;
  // Once the stage is ended the form is compared with itself, so nothing counts as changed and
  // leaving asks no question.
  useAskBeforeLeaving({ input: rows, opened: stage === 'ended' ? rows : readRows });

  // The delay is null outside the write stage, so the time spent on the company's request doesn't
  // count towards the 8 seconds.
  useTimeout(
    () => {
      setStage('ended');
      showTimeoutAlert();
    },
    stage === 'write' ? WRITE_TIMEOUT_MS : null,
  );

  // The result tells useRunOnce how the attempt ended: true once the contact is saved, false after
  // a failure, which has to leave Save usable.
  const addContact = useRunOnce(async () => {
    try {
      Keyboard.dismiss();
      setStage('company');
      // The company has to come first, because the contact carries the id that the service gives
      // it.
      const company = await getCompany(companyNameOf(rows));
      const contact: ScannedContact = {
        ...contactOf(rows),
        company,
        contactType,
        transcriptionId: transcription?.transcriptionId ?? undefined,
      };
      setStage('write');
      const [kid] = await saveContacts([contact]);
      setStage('ended');
      trackContactAddOrEdit(true, contact, { type: AnalyticsEvents.SCAN });
      // The write can finish after the timeout's alert has led away from this form. The done page
      // must not open over another page then.
      if (navigation.isFocused()) NavigationShortcuts.showSnapAddContactDone({ kid });
      return true;
    } catch (error) {
      // Makes Save available again, with the user's rows untouched.
      setStage('review');
      reportSaveFailure(error);
      return false;
    }
  });
  // Save is blocked while a save is running and after it has ended, and also while the rows lack a
  // naming kind or contain an error.
  useHeaderActions({ rightAction: addContact, disabled: stage !== 'review' || !validateSnapFields(rows) });

  // The failed upload of any contact sets the errors too. It must not take away a form that is in use.
  if (errors && rows.length === 0 && !isTranscribing) {
    return (
      <InfoPageScreen
        buttons={[{ type: 'primary', text: translate('snap.retakePhoto'), onPress: showSnapCamera }]}
        header={translate('snap.emptyStateHeader')}
        marginTop={100}
        picture={<UnreadCardPicture />}
        text={translate('snap.emptyStateText')}
      />
    );
  }
  return (
    <SnapContactScreen
      contactType={contactType}
      isCreatingContact={stage === 'company' || stage === 'write'}
      isLoading={isTranscribing}
      options={options}
      setSelectedType={setContactType}
      setUpdatedFields={(update) => setEditedRows((edited) => update(edited ?? readRows))}
      showCamera={showSnapCamera}
      updatedFields={rows}
      uri={cropUri}
    />
  );
}

export const SnapContactContainer = routeParams(SnapContact);
