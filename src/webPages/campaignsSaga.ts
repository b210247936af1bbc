/*
 * Fetches the campaign list and reports its progress to the reducer through the pending, success
 * and fail actions. A fetch starts when the account details have arrived or when the list is
 * requested. Overlapping triggers each run their own request, as `takeEvery` cancels nothing.
 */
import { takeEvery } from 'redux-saga/effects';
import { requestFlow } from '../api/requestFlow';
import { requireField } from '../api/requireField';
import { VTGraphQL } from '../api/VTGraphQL';
import { AccountDetailsActions } from '../session/AccountDetailsActions';
import { CampaignActions } from './CampaignActions';
import { campaignListQuery } from './campaigns.graphql';

export async function getCampaigns() {
  // With 'no-cache' Apollo neither reads the answer from its cache nor stores it there.
  const response = await VTGraphQL.query({ query: campaignListQuery, fetchPolicy: 'no-cache' });
  const { campaigns, count } = requireField(response, 'campaignList');
  return { campaigns: campaigns ?? [], count };
}

export function* listCampaignsSaga() {
  yield* requestFlow('listCampaignsSaga', {
    pending: { type: CampaignActions.LIST_PENDING },
    request: getCampaigns,
    // The flag follows the count, not the list's length: 3 gives true, while 0 or null gives
    // false.
    success: ({ campaigns, count }) => ({
      type: CampaignActions.LIST_SUCCESS,
      entities: campaigns,
      hasCampaigns: (count ?? 0) > 0,
    }),
    fail: { type: CampaignActions.LIST_FAIL, errors: ['error fetching campaigns'] },
  });
}

export function* campaignsSaga() {
  yield takeEvery([AccountDetailsActions.SUCCESS, CampaignActions.LIST], listCampaignsSaga);
}
