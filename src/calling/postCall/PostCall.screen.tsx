/*
 * Renders the form for a finished call: a heading for the other party, a note field and, while
 * there is a task, the fields of a follow-up task. It keeps no state of its own. The texts and the
 * task come in through the props, edits go out through the two handlers, and a change shows once
 * the owner has passed it back down.
 */
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '../../analytics/AnalyticsEvents';
import Animate from '../../components/Animate.component';
import Form from '../../components/Form.component';
import OptionDatePicker from '../../components/inputs/OptionDatePicker.component';
import { getContactDisplayName, type NamedContact } from '../../formatting/contactNames';
import { formatPhoneNumber } from '../../formatting/phoneNumbers';
import { translate } from '../../i18n/translate';
import { AutoFillInput } from '../../tasks/AutoFillInput.component';
import { ReminderField } from '../../tasks/edit/ReminderField.component';
import { getAutoFillOptions, getDefaultTaskDueDateOptions } from '../../tasks/taskHelpers';
import { spacing } from '../../theme/DesignSystem';
import { Typography } from '../../theme/Typography';

const LONGEST_NOTE = 2000;
const LONGEST_TITLE = 100;

export type FollowUpTask = { title: string; dueDate: Date | null; remindTime: number | null };

type Props = {
  contact?: NamedContact | null;
  phoneNumber?: string | null;
  noteText: string;
  /** Null once the task is saved. */
  task: FollowUpTask | null;
  shouldShowFullTask: boolean;
  handleNoteTextChange: (text: string) => void;
  /**
   * Receives just the field that changed, such as { title } or { dueDate }, so the owner has to
   * merge it into the task. Replacing the task with it would lose the other fields.
   */
  handleTaskChange: (change: Partial<FollowUpTask>) => void;
};

/**
 * A function, so that the texts are translated when the screen renders and not once at import.
 */
export const getNoteAutoFillOptions = (): string[] => [
  translate('postCallScreen.noAnswer'),
  translate('postCallScreen.leftVoicemail'),
  translate('postCallScreen.wentWell'),
  translate('postCallScreen.discussed'),
];

/**
 * The intersection narrows task to non-null, which the caller checks first. The title stays
 * visible, while the due date and the reminder follow shouldShowFullTask. If they are there from
 * the first render they appear without sliding, because animateOnMount is off.
 */
const TaskFields = ({ task, shouldShowFullTask, handleTaskChange }: Props & { task: FollowUpTask }) => (
  <>
    <AutoFillInput
      autoCorrect={false}
      autoFillOptions={getAutoFillOptions()}
      maxLength={LONGEST_TITLE}
      onChangeText={(title) => handleTaskChange({ title })}
      title={translate('editTaskScreen.title')}
      trackId="testid-post-call-task-title"
      trackSource={AnalyticsEvents.POST_CALL}
      value={task.title}
    />
    <Animate animateOnMount={false} animation="slideDown" visible={shouldShowFullTask}>
      <OptionDatePicker
        iconName="clock"
        isFromPostCall
        isNewTask
        label={translate('editTaskScreen.dueDate')}
        onSelect={(dueDate) => handleTaskChange({ dueDate })}
        optionType="select"
        options={getDefaultTaskDueDateOptions()}
        selected={task.dueDate}
        trackId="testid-post-call-task-due-date"
        type="datetime"
      />
      <ReminderField onSelect={(remindTime) => handleTaskChange({ remindTime })} task={task} />
    </Animate>
  </>
);

export function PostCallScreen(props: Props) {
  // An empty display name falls back to the formatted number in the heading. With neither a
  // contact nor typed text, the note field is left out.
  const { contact, phoneNumber, noteText, task, handleNoteTextChange } = props;
  return (
    <Form padded>
      <Typography.header4 accessibilityRole="header" center style={styles.heading} weight="bold">
        {getContactDisplayName({ contact, phoneNumber }) || formatPhoneNumber(phoneNumber)}
      </Typography.header4>
      {/* What was typed stays when a colleague deletes the contact. */}
      {(contact || noteText) && (
        <AutoFillInput
          autoCorrect={false}
          autoFillOptions={getNoteAutoFillOptions()}
          autoFocus
          isMultiline
          maxLength={LONGEST_NOTE}
          onChangeText={handleNoteTextChange}
          title={translate('noteTypes.call')}
          trackId="testid-post-call-title"
          trackSource={AnalyticsEvents.POST_CALL}
          value={noteText}
        />
      )}
      {task && <TaskFields {...props} task={task} />}
    </Form>
  );
}

const styles = StyleSheet.create({ heading: { marginBottom: spacing.s3 } });
