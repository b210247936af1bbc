/*
 * Holds the caller verification form's values in local state and links them to the store. The
 * first values come from the saved draft and the user's profile; from then on data flows the other
 * way, and a change to the values is written to the draft. Submitting dispatches the whole form to
 * a saga, and the container learns the result by watching the slice's pending flag fall back to
 * false.
 */
import { useEffect, useRef, useState } from 'react';
import { Analytics } from '../../../analytics/Analytics';
import { AnalyticsEvents } from '../../../analytics/AnalyticsEvents';
import { BottomSheetService } from '../../../components/overlays/BottomSheetService';
import { SnackbarUtil } from '../../../components/overlays/SnackbarUtil';
import { showAlert } from '../../../host/alert';
import { translate } from '../../../i18n/translate';
import { LocaleActions } from '../../../locales/LocaleActions';
import { NavigationShortcuts } from '../../../navigation/NavigationShortcuts';
import { useHeaderActions } from '../../../navigation/useHeaderActions';
import { dispatch, getState } from '../../../state/access';
import { useAppSelector } from '../../../state/hooks';
import { CallerVerificationFormScreen } from './CallerVerificationForm.screen';
import { CallVerificationBottomSheet } from './CallVerificationBottomSheet.container';
import { ShakenStirActions } from './ShakenStirActions';
import { canSubmit, getForm, getInitialValues, getSubmission } from './verificationForm';
import { CallerVerificationStatus, useCallerVerificationStatus } from './verificationStatus';

/**
 * Reads the store when called. The reducer clears the pending flag and sets the new status in one
 * update, so the status seen here already belongs to the finished submission.
 */
function showOutcome(): void {
  if (getState().trustedProducts.shakenStir?.status === CallerVerificationStatus.REJECTED) {
    showAlert(
      translate('callerVerificationSettings.verificationFormFailTitle'),
      translate('callerVerificationSettings.verificationFormFailBody'),
    );
    return;
  }
  NavigationShortcuts.showCallerVerificationSettings();
  BottomSheetService.showBottomSheet({
    hideDismissButton: true,
    renderContent: (sheet) => <CallVerificationBottomSheet {...sheet} />,
  });
}

/** Keeps the form as a draft while the user types, and submits it. */
export function CallerVerificationFormContainer() {
  // The initializer runs once per mount, so the drafts saved below don't flow back and overwrite
  // what the user is typing.
  const [values, setValues] = useState(() => {
    const { trustedProducts, session } = getState();
    return getInitialValues(trustedProducts.shakenStirForm, session.currentUser);
  });
  const status = useCallerVerificationStatus();
  const isPendingResponse = useAppSelector(({ trustedProducts }) => trustedProducts.isPendingResponse);
  const { countries, provinces } = useAppSelector(({ locales }) => locales);
  const placesAutoCompleteKey = useAppSelector(({ session }) => session.googleApiInfo?.placesApiKey);
  const { countryCode } = values.address;

  useEffect(() => void dispatch(LocaleActions.listCountries()), []);
  useEffect(() => void dispatch(LocaleActions.listProvinces(countryCode)), [countryCode]);
  // Runs after the first render too, so opening the form already stores a draft. The website is
  // kept as typed here, and isDraft stays false, so a request without a status doesn't become a
  // draft yet.
  useEffect(() => void dispatch(ShakenStirActions.saveDraft(getForm(values, false))), [values]);

  // Holds the previous flag, so a mount with no submission running isn't taken for an outcome. The
  // sequence false, true, false calls showOutcome once, at the last step.
  const wasPending = useRef(false);
  useEffect(() => {
    if (wasPending.current && !isPendingResponse) showOutcome();
    wasPending.current = isPendingResponse;
  }, [isPendingResponse]);

  const onBack = () => {
    SnackbarUtil.showSnackbar(translate('callerVerificationSettings.formSaved'));
    // Leaving formats the website and passes isDraft as true, which gives a request without a
    // status the draft status.
    dispatch(ShakenStirActions.saveDraft(getForm(values, true), true));
  };
  const onSubmit = () => {
    // Looks at the store rather than the rendered flag, so a second tap before the next render
    // doesn't submit again.
    if (getState().trustedProducts.isPendingResponse) return;
    dispatch(ShakenStirActions.submitShakenStir(getSubmission(values)));
    Analytics.trackEvent(AnalyticsEvents.CALLER_VERIFICATION_SUBMITTED);
  };
  useHeaderActions({ leftAction: onBack, rightAction: onSubmit, disabled: !canSubmit(values) });

  // A change holds the edited fields alone and is merged into the latest values, so two changes in
  // a row don't undo one another.
  return (
    <CallerVerificationFormScreen
      addressOptions={{ countries, provinces, placesAutoCompleteKey }}
      isDraft={status === CallerVerificationStatus.DRAFT || status === CallerVerificationStatus.REJECTED}
      onChange={(change) => setValues((current) => ({ ...current, ...change }))}
      values={values}
    />
  );
}
