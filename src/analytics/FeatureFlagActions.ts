/** A developer's override of the account's feature flags. */
export const FeatureFlagActions = {
  UPDATE: 'UPDATE_FEATURE_FLAGS',
  REMOVE: 'REMOVE_FEATURE_FLAG',
  UPDATE_SUCCESS: 'UPDATE_FEATURE_FLAGS_SUCCESS',
  UPDATE_FAILURE: 'UPDATE_FEATURE_FLAG_FAILURE',
  CLEAR: 'CLEAR_FEATURE_FLAGS',
  // update('x') gives { type: 'UPDATE_FEATURE_FLAGS', featureFlag: 'x' }. The constant can name
  // itself here because the body runs only when called.
  update: (featureFlag: string) => ({ type: FeatureFlagActions.UPDATE, featureFlag }),
  remove: (featureFlag: string) => ({ type: FeatureFlagActions.REMOVE, featureFlag }),
} as const;
