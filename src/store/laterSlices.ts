/**
 * Slices whose capability is not built yet, with the state that other parts already read. Each row gives
 * way to the capability's own reducer.
 */
export const laterSlices = {
  campaigns: { hasCampaigns: false },
  notifications: {},
};

export type LaterSlices = typeof laterSlices;
