/**
 * Names the campaign list's request and its three stages, with a creator for the request.
 */
const types = {
  LIST: 'LIST_CAMPAIGNS',
  LIST_PENDING: 'LIST_CAMPAIGNS_PENDING',
  LIST_SUCCESS: 'LIST_CAMPAIGNS_SUCCESS',
  LIST_FAIL: 'LIST_CAMPAIGNS_FAIL',
} as const;

export const CampaignActions = { ...types, list: () => ({ type: types.LIST }) };
