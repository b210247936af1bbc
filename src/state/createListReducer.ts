/*
 * Builds reducers for slices that load one list, so that loading, failure and success look alike
 * in each.
 */
import { patchReducer } from './patchReducer';

export interface ListState<Entity = unknown> {
  errors: Record<string, unknown> | string[] | null;
  isLoading: boolean;
  entities: Entity[];
}

/**
 * never[] fits a list of any entity, so one object serves all slices.
 */
export const initialState: ListState<never> = { errors: {}, isLoading: false, entities: [] };

/** A slice that holds one list, changed by "LIST_<prefix>_PENDING", "_FAIL" and "_SUCCESS". */
export const createListReducer = <Entity>(prefix: string) =>
  patchReducer<ListState<Entity>>(initialState, {
    // Leaves the entities alone: the former list stays during a reload.
    [`LIST_${prefix}_PENDING`]: () => ({ errors: null, isLoading: true }),
    [`LIST_${prefix}_FAIL`]: ({ errors }: Pick<ListState, 'errors'>) => ({ errors, isLoading: false }),
    [`LIST_${prefix}_SUCCESS`]: ({ entities }: { entities: Entity[] }) => ({
      errors: {},
      isLoading: false,
      entities,
    }),
  });
