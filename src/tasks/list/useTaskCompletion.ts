import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { Task } from '../../database/models/Task';
import { SyncStatus } from '../../database/syncStatus';
import { onAppState } from '../../host/appState';
import { logError } from '../../utils/logError';
import { sleep } from '../../utils/timing';
import { readTask } from '../taskRows';
import { TasksSync } from '../TasksSync';
import { getTaskById } from '../tasksWriter';
import type { TaskEntry } from '../taskTypes';

const PAUSE_MS = 2000;
const FADE_MS = 200;

/** The task as it is now, with its new mark; none when it was deleted meanwhile. */
async function markTask(kid: string, completed: boolean): Promise<TaskEntry[]> {
  const row = await getTaskById(kid, 'kid');
  if (!row || row.offlineSyncStatus === SyncStatus.DELETED) return [];
  const task = await readTask(row);
  return [{ ...task, completed, completionDate: completed ? task.completionDate : null, opened: task }];
}

async function writeMarks(marks: Map<string, boolean>): Promise<void> {
  const tasks = await Promise.all([...marks].map(([kid, completed]) => markTask(kid, completed)));
  await TasksSync.createOrUpdateTasks(tasks.flat(), false);
}

/**
 * Batches ticks and writes them two seconds after the last one, so that a mistake can be undone and the list doesn't
 * shift under the next tap.
 */
export function useTaskCompletion(isShowingCompleted: boolean) {
  const marks = useRef(new Map<string, boolean>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [leaving, setLeaving] = useState<ReadonlySet<string>>(new Set());
  /** Incremented when ticks couldn't be stored, which remounts the rows with their stored state. */
  const [failures, setFailures] = useState(0);

  const write = useCallback(
    async (fade: number) => {
      clearTimeout(timer.current);
      const taken = marks.current;
      if (taken.size === 0) return;
      marks.current = new Map();
      setLeaving(
        new Set([...taken].flatMap(([kid, completed]) => (completed !== isShowingCompleted ? kid : []))),
      );
      try {
        if (fade) await sleep(fade);
        await writeMarks(taken);
      } catch (error) {
        logError('Ticked tasks could not be stored', error);
        setFailures((count) => count + 1);
      }
      setLeaving(new Set());
    },
    [isShowingCompleted],
  );

  // Flush when the app goes to the background, where it may be killed, and when the list unmounts.
  useEffect(() => {
    const stopListening = onAppState((state) => void (state !== 'active' && write(0)));
    return () => {
      stopListening();
      void write(0);
    };
  }, [write]);

  const toggleComplete = useCallback(
    (task: Task, completed: boolean) => {
      clearTimeout(timer.current);
      marks.current.set(task.kid, completed);
      timer.current = setTimeout(() => void write(FADE_MS), PAUSE_MS);
    },
    [write],
  );
  return useMemo(() => ({ failures, leaving, toggleComplete }), [failures, leaving, toggleComplete]);
}
