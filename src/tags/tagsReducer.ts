/*
 * Tracks whether the tags are loading, loaded or failed, while the tags themselves stay in the
 * database.
 */
import { patchReducer } from '../state/patchReducer';
import { TagActions } from './TagActions';

export interface TagsState {
  tagsErrors: string[] | null;
  tagsLoaded: boolean;
  tagsLoading: boolean;
}

const failed = ({ errors }: { errors: string[] }) => ({
  tagsErrors: errors,
  tagsLoaded: false,
  tagsLoading: false,
});

export const tagsReducer = patchReducer<TagsState>(
  { tagsErrors: null, tagsLoaded: false, tagsLoading: false },
  {
    [TagActions.LIST_PENDING]: () => ({ tagsErrors: null, tagsLoaded: false, tagsLoading: true }),
    [TagActions.FETCH_REMOTE_SUCCESS]: () => ({ tagsErrors: null, tagsLoaded: true, tagsLoading: false }),
    // Leaves `tagsLoading` out, because a saved or deleted tag says nothing about a list request
    // that may still be under way.
    [TagActions.LIST_LOCAL_SUCCESS]: () => ({ tagsErrors: null, tagsLoaded: true }),
    [TagActions.LIST_FAIL]: failed,
    [TagActions.DELETE_FAIL]: failed,
  },
);
