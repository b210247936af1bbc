/*
 * Lets the user write a note and a follow-up task after a call and stores both with one header
 * action. The task is saved first and the note second, and a step with nothing to store counts as
 * done. The screen closes only when both succeed; otherwise it stays open for another try. That
 * retry relies on state kept here: a stored task is cleared, and the note keeps one local id
 * throughout.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Analytics } from '../../analytics/Analytics';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import { eventName } from '../../analytics/eventName';
import { SnackbarUtil } from '../../components/overlays/SnackbarUtil';
import { sendSmsCustomerAction } from '../../conversations/smsMutations';
import type { TimelineElement } from '../../database/models/TimelineElement';
import { CONTACT_TABLE_NAME } from '../../database/tables/Contact';
import { TIMELINE_ELEMENT_TABLE_NAME } from '../../database/tables/TimelineElement';
import { useRecord } from '../../database/useObservable';
import { getTomorrowAt9 } from '../../formatting/dueDates';
import { randomUuid } from '../../host/digest';
import { useToday } from '../../host/useCurrentTime';
import { translate } from '../../i18n/translate';
import { routeParams } from '../../navigation/NavigationParameters.component';
import { NavigationService } from '../../navigation/NavigationService';
import { NavigationShortcuts } from '../../navigation/NavigationShortcuts';
import { useAskBeforeLeaving } from '../../navigation/useAskBeforeLeaving';
import { useHeaderActions } from '../../navigation/useHeaderActions';
import { useCurrentUser } from '../../session/sessionHooks';
import { toTaskContact } from '../../tasks/edit/taskForm';
import { NoteTypes, type SavedNote } from '../../tasks/notes/noteTypes';
import { saveContactNote } from '../../tasks/notes/saveNote';
import { TasksSync } from '../../tasks/TasksSync';
import { logError } from '../../utils/logError';
import { useRunOnce } from '../../utils/useRunOnce';
import { PostCallScreen, type FollowUpTask } from './PostCall.screen';

/** `kid` and `timelineElementId` are local ids. */
type Props = { kid?: string; phoneNumber?: string | null; timelineElementId?: string };

/** Without a due date until the user chooses one: a form that is saved the next morning means another tomorrow. */
type EnteredTask = Omit<FollowUpTask, 'dueDate'> & Partial<FollowUpTask>;

const track = (parts: string[], properties?: object) =>
  Analytics.trackEvent(eventName(AnalyticsEvents.POST_CALL, ...parts), properties);

/** Tells the service that a note or a task was made from a timeline element. */
function reportCustomerAction(
  element: TimelineElement | null | undefined,
  action: string,
  eventType: string,
): void {
  // The element's own timelineElementId is the one the service is told, unlike the prop of that
  // name, which is a local id. An element that lacks it is not reported. The request isn't
  // awaited, so saving doesn't wait for it.
  if (!element?.timelineElementId) return;
  const { message, phoneNumber, timelineElementId } = element;
  void sendSmsCustomerAction(phoneNumber ?? '', timelineElementId, { action, eventType, message });
}

/**
 * A null result means that the note wasn't saved. On success the snackbar also gets a callback
 * that opens the note, with the contact's local id passed as contactId.
 */
function announceNote(saved: SavedNote | null, contactId?: string): void {
  const action = translate('notesScreen.added');
  if (!saved) return SnackbarUtil.showSnackbar(translate('notesScreen.snackbarFail', { action }));
  SnackbarUtil.showSnackbar(translate('notesScreen.snackbarSuccess', { action }), () =>
    NavigationShortcuts.showNoteDetails({ noteId: saved.id, contactId }),
  );
}

/** The offer of a note and a follow-up task after a call. */
export function PostCallContainerBase({ kid, phoneNumber, timelineElementId }: Props) {
  const navigation = useNavigation();
  const user = { id: Number(useCurrentUser().id) };
  const { value: contact, hasFailed } = useRecord(CONTACT_TABLE_NAME, kid);
  const element = useRecord(TIMELINE_ELEMENT_TABLE_NAME, timelineElementId).value;
  // Made once when the form mounts and sent with each attempt, so a retry carries the same id as
  // the note that failed.
  const [noteKid] = useState(randomUuid);
  // Undefined means untouched, while an empty string means typed and cleared again. The edit event
  // depends on that difference: it is tracked on the first change only, even if the user empties
  // the field and starts over.
  const [noteText, setNoteText] = useState<string>();
  // Becomes null once the task is stored, which both hides its fields and makes a later save skip
  // it.
  const [enteredTask, setTask] = useState<EnteredTask | null>({ title: '', remindTime: 0 });
  const tomorrow = getTomorrowAt9(new Date(useToday()));
  // The entered values are spread last, so a chosen date replaces tomorrow. A due date the user
  // removed stays null, because the key is then present and overrides the default.
  const task = enteredTask && { dueDate: tomorrow, ...enteredTask };
  const [shouldShowFullTask, setShouldShowFullTask] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const allowLeaving = useAskBeforeLeaving({ input: [noteText, task?.title] });

  const handleNoteTextChange = (text: string) => {
    if (noteText === undefined) track([AnalyticsEvents.NOTES, AnalyticsEvents.EDIT]);
    setNoteText(text);
  };
  const handleTaskChange = (change: Partial<FollowUpTask>) => {
    // Tested with "in" because null is a meaningful value here: removing a due date is tracked
    // too, and a change of title alone is not.
    if ('dueDate' in change) track([AnalyticsEvents.TASKS, AnalyticsEvents.SET_DUE_DATE]);
    if ('remindTime' in change)
      track([AnalyticsEvents.TASKS, AnalyticsEvents.SET_REMINDER], { value: change.remindTime });
    // Removing the due date also removes the reminder, as { dueDate: null } adds remindTime: null
    // after the change itself. The strict comparison keeps the reminder when only the title
    // changes, since dueDate is then undefined. A task that is already stored stays null.
    setTask((old) => old && { ...old, ...change, ...(change.dueDate === null && { remindTime: null }) });
    setShouldShowFullTask(true);
  };

  /** The task's fields are hidden once it is stored, so that retrying the note doesn't duplicate it. */
  async function saveTask(): Promise<boolean> {
    // Covers both a task without a title and one stored by an earlier attempt. Returning true lets
    // the note be saved in either case, and a due date without a title is not stored.
    if (!task?.title) return true;
    try {
      await TasksSync.createOrUpdateTasks(
        [{ ...task, user, contact: contact && toTaskContact(contact) }],
        false,
      );
    } catch (error) {
      logError('The task could not be stored', error);
      SnackbarUtil.showSnackbar(translate('errors.generic'));
      // False stops the save before the note is sent, and the entered task stays in the form for
      // the next try.
      return false;
    }
    setTask(null);
    SnackbarUtil.showSnackbar(translate('taskAdded'));
    reportCustomerAction(element, 'tasks', 'AI.task_added');
    return true;
  }

  async function sendNote(): Promise<boolean> {
    if (!noteText) return true;
    reportCustomerAction(element, 'notes', 'AI.note_added');
    const note = { id: null, kid: noteKid, user, title: null, body: noteText, type: NoteTypes.Call };
    const saved = await saveContactNote(contact, note);
    announceNote(saved, kid);
    return saved !== null;
  }

  const save = useRunOnce(async () => {
    Keyboard.dismiss();
    track([AnalyticsEvents.DONE]);
    setIsSaving(true);
    // If the task is stored but the note fails, the task is null by the next attempt, so only the
    // note is sent again.
    const isSaved = (await saveTask()) && (await sendNote());
    // The note's text is still in the form after a successful save, so leaving has to be allowed
    // before going back.
    if (isSaved) allowLeaving();
    // The user may have closed the modal during the request.
    if (isSaved && navigation.isFocused()) NavigationService.back();
    // After a success the button stays disabled while the screen closes. After a failure it is
    // enabled again for a retry.
    setIsSaving(isSaved);
    return isSaved;
  });
  // Saving needs a note or a task title. A due date or reminder alone doesn't enable it.
  useHeaderActions({
    rightAction: save,
    leftAction: () => track([AnalyticsEvents.CANCEL]),
    disabled: isSaving || (!noteText && !task?.title),
  });

  // The note's field depends on the contact. It must not take the focus from a task that is being typed.
  if (contact === undefined && !hasFailed) return null;
  // A contact whose lookup failed doesn't block the form: it opens without one, and the task is
  // then stored with no contact.
  return (
    <PostCallScreen
      contact={contact}
      handleNoteTextChange={handleNoteTextChange}
      handleTaskChange={handleTaskChange}
      noteText={noteText ?? ''}
      phoneNumber={phoneNumber}
      shouldShowFullTask={shouldShowFullTask}
      task={task}
    />
  );
}

/** A link may open it for another contact while it is shown; what was typed must not pass to that one. */
export const PostCallContainer = routeParams((props: Props) => (
  <PostCallContainerBase {...props} key={props.kid} />
));
