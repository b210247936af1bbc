/*
 * Offers the reminder times for a task and reports the chosen minutes, or null when the option has
 * no value; the field is disabled while the task has no readable due date.
 */
import Select from '../../components/inputs/Select.component';
import { translate } from '../../i18n/translate';
import { getReminderTimes } from '../taskHelpers';
import { readableDueDate } from '../taskSections';
import type { TaskEntry } from '../taskTypes';

type Props = {
  task: Pick<TaskEntry, 'dueDate' | 'remindTime'>;
  onSelect: (remindTime: number | null) => void;
};

export function ReminderField({ task, onSelect }: Props) {
  // A `remindTime` that matches no option is displayed as the first one, without being changed in
  // the task.
  const options = getReminderTimes();
  return (
    <Select
      iconName="notification"
      isDisabled={!readableDueDate(task.dueDate)}
      label={translate('editTaskScreen.reminderDate')}
      onSelect={(option) => onSelect((option?.value as number | null) ?? null)}
      options={options}
      selected={options.find(({ value }) => value === task.remindTime) ?? options[0]}
    />
  );
}
