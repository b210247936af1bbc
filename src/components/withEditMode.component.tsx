import { createContext, useCallback, useMemo, useState, type ComponentType } from 'react';

type Id = string | number;
type BatchEntry = Id | ({ id: Id } & Record<string, unknown>);

interface EditMode {
  isEditMode: unknown;
  /** The ids of the selected entries, for the rows' check marks. */
  editMap: Record<Id, true>;
  queueForDeletion: (id: Id, extraData?: Record<string, unknown>) => void;
  /** Any truthy value turns the mode on: rows pass the long-pressed record. */
  setIsEditMode: (value: unknown) => void;
}

export interface EditModeProps extends Omit<EditMode, 'queueForDeletion'> {
  navCount: number;
  /** In the order of selection. */
  batchToEdit: BatchEntry[];
  resetEdit: () => void;
}

export const EditModeContext = createContext<Partial<EditMode>>({});

const idOf = (entry: BatchEntry): Id => (typeof entry === 'object' ? entry.id : entry);

/** Selects an entry, or takes it out of the selection. */
function toggleEntry(batch: BatchEntry[], id: Id, extraData?: Record<string, unknown>): BatchEntry[] {
  const others = batch.filter((entry) => idOf(entry) !== id);
  if (others.length < batch.length) return others;
  return [...batch, extraData ? { id, ...extraData } : id];
}

/** Gives a list screen a row selection, and its rows access to it. */
export function withEditMode<P extends object>(Screen: ComponentType<P & EditModeProps>) {
  return function WithEditMode(props: P) {
    const [isEditMode, setIsEditMode] = useState<unknown>(false);
    const [batchToEdit, setBatch] = useState<BatchEntry[]>([]);
    const editMap = useMemo<Record<Id, true>>(
      () => Object.fromEntries(batchToEdit.map((entry) => [idOf(entry), true])),
      [batchToEdit],
    );

    const queueForDeletion = useCallback<EditMode['queueForDeletion']>(
      (id, extraData) => setBatch((latest) => toggleEntry(latest, id, extraData)),
      [],
    );
    // A state setter would call a function instead of storing it.
    const storeIsEditMode = useCallback((value: unknown) => setIsEditMode(() => value), []);
    const resetEdit = useCallback(() => {
      setIsEditMode(false);
      setBatch([]);
    }, []);

    const context = { editMap, isEditMode, queueForDeletion, setIsEditMode: storeIsEditMode };
    return (
      <EditModeContext value={context}>
        <Screen
          batchToEdit={batchToEdit}
          editMap={editMap}
          isEditMode={isEditMode}
          navCount={batchToEdit.length}
          resetEdit={resetEdit}
          setIsEditMode={storeIsEditMode}
          {...props}
        />
      </EditModeContext>
    );
  };
}
