/*
 * Keeps the state of caller verification: the last form, the request with its status, and the
 * business profiles. A submission passes through pending to success or failure, and a loaded phone
 * account then replaces the local status with the service's own. The handlers return just the
 * fields they change, so a field they leave out keeps its value.
 */
import { patchReducer } from '../../../state/patchReducer';
import { SessionActions } from '../../../state/SessionActions';
import type { BusinessProfiles, PhoneAccount, ShakenStir, ShakenStirForm } from '../../../state/sessionTypes';
import { PhoneAccountActions } from '../../PhoneAccountActions';
import { ShakenStirActions } from './ShakenStirActions';
import { CallerVerificationStatus } from './verificationStatus';

export interface TrustedProductsState {
  /**
   * True from the pending action until success, failure, sign-out or reset. The form refuses
   * another submission meanwhile.
   */
  isPendingResponse: boolean;
  /**
   * Set by a failed submission as well as by an accepted one.
   */
  hasSubmittedForm: boolean;
  businessProfiles?: BusinessProfiles | null;
  /**
   * A key into businessProfiles, used to find the profile whose status is combined with the
   * request's.
   */
  currentBusinessSID?: string;
  /** The last form that was saved as a draft or submitted. */
  shakenStirForm: ShakenStirForm | null;
  shakenStir?: ShakenStir | null;
}

const initial: TrustedProductsState = {
  isPendingResponse: false,
  hasSubmittedForm: false,
  businessProfiles: undefined,
  currentBusinessSID: undefined,
  shakenStirForm: null,
  shakenStir: null,
};

type Draft = ReturnType<typeof ShakenStirActions.saveDraft>;

/** Clears the errors. A request that has a status keeps it. */
const saveDraft = ({ form, isDraft }: Draft, { shakenStir }: TrustedProductsState) => ({
  shakenStirForm: form,
  shakenStir: {
    sid: shakenStir?.sid,
    status: shakenStir?.status ?? (isDraft ? CallerVerificationStatus.DRAFT : undefined),
  },
});

/**
 * Ends a submission. The sid is carried over, while status and errors come from the outcome alone,
 * so a success leaves no earlier errors behind.
 */
const submitted = ({ shakenStir }: TrustedProductsState, outcome: ShakenStir) => ({
  isPendingResponse: false,
  hasSubmittedForm: true,
  shakenStir: { sid: shakenStir?.sid, ...outcome },
});

export const trustedProductsReducer = patchReducer(initial, {
  // Returns the full initial state, so the patch overwrites the fields listed there.
  [ShakenStirActions.RESET_SHAKEN_STIR]: () => initial,
  [ShakenStirActions.UPDATE_SHAKEN_STIR_DRAFT]: saveDraft,
  // Stores the submitted form as well, so its values are still there after a failure. The errors
  // of an earlier attempt are cleared, but its status remains until the outcome arrives.
  [ShakenStirActions.SUBMIT_SHAKEN_STIR_PENDING]: (draft: Draft, state) => ({
    ...saveDraft(draft, state),
    isPendingResponse: true,
  }),
  // The status is set locally, so the form can show the outcome without waiting for the account to
  // load again.
  [ShakenStirActions.SUBMIT_SHAKEN_STIR_SUCCESS]: (_action, state) =>
    submitted(state, { status: CallerVerificationStatus.PENDING_REVIEW }),
  // The error arrives as text and becomes the single entry of the errors list.
  [ShakenStirActions.SUBMIT_SHAKEN_STIR_FAIL]: ({ error }: { error: string }, state) =>
    submitted(state, { status: CallerVerificationStatus.REJECTED, errors: [error] }),
  [ShakenStirActions.UPDATE_SHAKEN_STIR]: ({
    shakenStir,
    businessProfiles,
    currentBusinessSID,
  }: ReturnType<typeof ShakenStirActions.updateShakenStir>) => ({
    shakenStir,
    businessProfiles,
    currentBusinessSID,
  }),
  // The loaded account decides over local state. If it has no trustHub details, the profiles, the
  // current sid and the request all become undefined.
  [PhoneAccountActions.LOAD_SUCCESS]: ({ phoneAccount }: { phoneAccount?: PhoneAccount | null }, state) => {
    // A response without the line keeps the verification status.
    if (!phoneAccount) return {};
    const { businessProfiles, shakenStir } = phoneAccount.details?.trustHub ?? {};
    // A sid chosen earlier is kept, otherwise the first profile is taken. Without profiles the sid
    // is dropped, so it can't point into a missing object.
    const currentBusinessSID = businessProfiles
      ? (state.currentBusinessSID ?? Object.keys(businessProfiles)[0])
      : undefined;
    return { businessProfiles, currentBusinessSID, shakenStir };
  },
  // A sign-out cancels a pending submission.
  [SessionActions.LOGOUT_SUCCESS]: () => ({ isPendingResponse: false }),
});
