/*
 * Defines the action types and creators through which the form, the saga and the reducer of caller
 * verification talk to each other. A submission starts with one action, which the saga answers
 * with a pending action and then a success or a failure.
 */
import type { BusinessProfiles, ShakenStir, ShakenStirForm } from '../../../state/sessionTypes';

/**
 * The literal types from as const survive into the creators' return types, which the reducer and
 * the saga reuse for their parameters.
 */
const types = {
  RESET_SHAKEN_STIR: 'RESET_SHAKEN_STIR',
  UPDATE_SHAKEN_STIR_DRAFT: 'UPDATE_SHAKEN_SIR_DRAFT',
  SUBMIT_SHAKEN_STIR: 'SUBMIT_SHAKEN_STIR',
  SUBMIT_SHAKEN_STIR_PENDING: 'SUBMIT_SHAKEN_STIR_PENDING',
  SUBMIT_SHAKEN_STIR_SUCCESS: 'SUBMIT_SHAKEN_STIR_SUCCESS',
  SUBMIT_SHAKEN_STIR_FAIL: 'SUBMIT_SHAKEN_STIR_FAIL',
  UPDATE_SHAKEN_STIR: 'UPDATE_SHAKEN_SIR',
} as const;

/**
 * The types are spread in beside the creators, so one import serves both dispatching and matching.
 */
export const ShakenStirActions = {
  ...types,
  reset: () => ({ type: types.RESET_SHAKEN_STIR }),
  saveDraft: (form: ShakenStirForm, isDraft = false) => ({
    type: types.UPDATE_SHAKEN_STIR_DRAFT,
    form,
    isDraft,
  }),
  // The reducer has no case for this type; the state changes with the pending action that the saga
  // puts next.
  submitShakenStir: (form: ShakenStirForm) => ({ type: types.SUBMIT_SHAKEN_STIR, form }),
  updateShakenStir: (
    shakenStir: ShakenStir | null,
    businessProfiles: BusinessProfiles | null,
    currentBusinessSID?: string,
  ) => ({ type: types.UPDATE_SHAKEN_STIR, shakenStir, businessProfiles, currentBusinessSID }),
};
