import { createContext, useCallback, useMemo, useState, type ComponentType } from 'react';

type Id = string | number;
type BatchEntry = Id | ({ id: Id } & Record<string, unknown>);

interface EditMode {
  isEditMode: unknown;
  /** The ids of the selected entries, for the rows' check marks. */
  editMap: Record<Id, true>;
  queueForDeletion: (id: Id, extraData?: Record<string, unknown>) => void;
  /** Any value that counts as true turns the mode on: rows pass the record that was held. */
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

/** Gives a list screen a selection of its rows, and the rows a way to reach it. */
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
    // A function given to a state setter would be called rather than kept.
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
