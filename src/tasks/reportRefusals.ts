import { refusalOf } from '../api/requireField';
import { translate } from '../i18n/translate';
import { reportOnce, reportUnsent } from '../sync/reportRefusals';
import type { TaskField } from './taskChanges';
import type { TaskEntry } from './taskTypes';

const TEXTS: readonly TaskField[] = ['title', 'description'];

/** Tells the user about a task that the service will not take. */
export function reportRefusedTask(error: unknown, task: TaskEntry): void {
  const refusal = refusalOf(error);
  if (refusal === 'forbidden' && task.id) reportOnce(translate('tasks.refused.edit'));
  else if (refusal) reportUnsent(task, translate('tasks.refused.content', { title: task.title ?? '' }));
}

export function reportRefusedDeletion(error: unknown): void {
  if (refusalOf(error)) reportOnce(translate('tasks.refused.deletion'));
}

/** Tells the user that somebody has deleted the task whose text they have changed. */
export function reportDeletedTask({ title }: TaskEntry, changes: readonly TaskField[] = TEXTS): void {
  if (TEXTS.some((name) => changes.includes(name)))
    reportOnce(translate('tasks.refused.gone', { title: title ?? '' }));
}
