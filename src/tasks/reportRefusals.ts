import { refusalOf } from '../api/requireField';
import { translate } from '../i18n/translate';
import { reportOnce, reportUnsent } from '../sync/reportRefusals';
import type { TaskEntry } from './taskTypes';

/** Tells the user about a task that the service will not take. */
export function reportRefusedTask(error: unknown, task: TaskEntry): void {
  const refusal = refusalOf(error);
  if (refusal === 'forbidden' && task.id) reportOnce(translate('tasks.refused.edit'));
  else if (refusal) reportUnsent(task, translate('tasks.refused.content', { title: task.title ?? '' }));
}

export function reportRefusedDeletion(error: unknown): void {
  if (refusalOf(error)) reportOnce(translate('tasks.refused.deletion'));
}
