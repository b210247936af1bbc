/*
 * Names the verification statuses and reduces the request's and the business profile's status to
 * the single one that the form works with. The hook picks both out of the store, using the current
 * sid to find the profile.
 */
import { useAppSelector } from '../../../state/hooks';

/**
 * The constant and the type below share a name, so one import gives both the values and their
 * union.
 */
export const CallerVerificationStatus = {
  DRAFT: 'draft',
  PENDING_REVIEW: 'pending-review',
  IN_REVIEW: 'in-review',
  APPROVED: 'twilio-approved',
  REJECTED: 'twilio-rejected',
} as const;

export type CallerVerificationStatus =
  (typeof CallerVerificationStatus)[keyof typeof CallerVerificationStatus];

/** One status for the request and its business profile: the worse of the two, and approved only if both are. */
export function getCallerVerificationStatus(
  request?: string | null,
  profile?: string | null,
): CallerVerificationStatus | undefined {
  const { DRAFT, PENDING_REVIEW, IN_REVIEW, APPROVED, REJECTED } = CallerVerificationStatus;
  // The order of the array is the priority: in-review with twilio-rejected gives twilio-rejected,
  // whichever side holds it.
  const ofEither = [REJECTED, IN_REVIEW, PENDING_REVIEW].find(
    (status) => status === request || status === profile,
  );
  if (ofEither) return ofEither;
  if (request === DRAFT) return DRAFT;
  // An approval on one side alone gives no status at all.
  return request === APPROVED && profile === APPROVED ? APPROVED : undefined;
}

export const useCallerVerificationStatus = () =>
  useAppSelector(({ trustedProducts: { shakenStir, businessProfiles, currentBusinessSID = '' } }) =>
    getCallerVerificationStatus(shakenStir?.status, businessProfiles?.[currentBusinessSID]?.status),
  );
