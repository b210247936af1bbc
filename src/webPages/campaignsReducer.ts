/*
 * Keeps the campaign list and the progress of its request. The saga's pending, success and fail
 * actions drive it, and each handler returns just the fields that its stage sets. Logging out puts
 * the initial state back.
 */
import type { Schema } from '../generated/operations.generated';
import { patchReducer } from '../state/patchReducer';
import { SessionActions } from '../state/SessionActions';
import { CampaignActions } from './CampaignActions';

export interface CampaignsState {
  entities?: Schema['Campaign'][];
  hasCampaigns: boolean;
  isLoading: boolean;
  isLoaded: boolean;
  errors: string[] | null;
}

const initialCampaigns: CampaignsState = {
  entities: undefined,
  hasCampaigns: false,
  isLoading: false,
  isLoaded: false,
  errors: null,
};

export const campaignsReducer = patchReducer<CampaignsState>(initialCampaigns, {
  [CampaignActions.LIST_PENDING]: () => ({ errors: null, isLoaded: false, isLoading: true }),
  [CampaignActions.LIST_SUCCESS]: ({ entities, hasCampaigns }: CampaignsState) => ({
    entities,
    hasCampaigns,
    errors: null,
    isLoaded: true,
    isLoading: false,
  }),
  [CampaignActions.LIST_FAIL]: ({ errors }: CampaignsState) => ({
    errors,
    isLoaded: false,
    isLoading: false,
  }),
  // The initial state names every field, `entities` included, so no campaigns remain for the next
  // session.
  [SessionActions.LOGOUT_SUCCESS]: () => initialCampaigns,
});
