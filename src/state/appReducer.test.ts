/*
 * Tests the application slice by running lists of actions through its reducer. Each table row
 * gives a name, the actions, the fields to start from and the fields to expect; a separate test
 * covers an action that the slice doesn't handle.
 */
import { AppActions } from './AppActions';
import { appReducer, initialAppState, type AppSliceState } from './appReducer';
import { SessionActions } from './SessionActions';

/**
 * Folds the actions from left to right, so a later one sees what an earlier one left. `from`
 * replaces top-level fields of the initial state whole.
 */
const after = (actions: { type: string }[], from: Partial<AppSliceState> = {}): AppSliceState =>
  actions.reduce<AppSliceState>(appReducer, { ...initialAppState, ...from });

const filters = (contactFilters: string[] | null) => ({
  settings: { contactListSortBy: 'NAME_A_TO_Z', contactFilters },
});

// The cast to never lets a case carry fields besides `type`, which the literal's declared type
// would refuse.
test.each<[string, { type: string }[], Partial<AppSliceState>, Partial<AppSliceState>]>([
  [
    'a link without a payload forgets the one before',
    [AppActions.setDeepLinkUrl('')],
    { deepLinkUrl: 'a', deepLinkPayload: { id: 1 } },
    { deepLinkUrl: '', deepLinkPayload: null },
  ],
  [
    'filters join without doubles',
    [{ type: 'UPDATE_FILTER_BY_TYPE', contactFilters: ['A', 'B'] } as never],
    filters(['B', 'C']),
    filters(['B', 'C', 'A']),
  ],
  ['no filters empty the list', [{ type: 'UPDATE_FILTER_BY_TYPE' }], filters(['B']), filters([])],
  [
    'removed filters leave the order',
    [{ type: 'REMOVE_FILTERS', contactFilters: ['C'] } as never],
    filters(['B', 'C', 'A']),
    filters(['B', 'A']),
  ],
  [
    'the first-use reset keeps what is no first use',
    [AppActions.resetFtu()],
    { isSnapUsed: true, isAppointmentsUsed: true, isOnboarded: true },
    { isSnapUsed: false, isAppointmentsUsed: true, isOnboarded: true },
  ],
  [
    'a counter leaves the others',
    [{ type: AppActions.UPDATE_USAGE_METADATA, call: { count: 3 } } as never],
    {},
    { usageMetadata: { ...initialAppState.usageMetadata, call: { count: 3 } } },
  ],
  [
    'the same account chosen again is launched at once',
    [{ type: SessionActions.ACCOUNT_SET_SUCCESS, account: { legacyId: '9' }, isNewAccount: false } as never],
    {},
    { isLaunched: true, storedSessionInfo: { appId: '9' } },
  ],
  [
    'a provisioning event keeps what it does not tell',
    [
      {
        type: 'APP_PROVISIONING_EVENT',
        provisioning: { appId: '1', eventType: 'provisioningAppCreated' },
      } as never,
      {
        type: 'APP_PROVISIONING_EVENT',
        provisioning: { appId: undefined, eventType: 'provisioningUserCreated' },
      } as never,
    ],
    {},
    { provisioning: { appId: '1', eventType: 'provisioningUserCreated' }, isProvisioning: true },
  ],
  [
    'one action empties the stash',
    [AppActions.stashTermsInfo({ hasAcceptedTOS: true }), AppActions.clearStash()],
    {},
    { stash: undefined },
  ],
])('%s', (_name, actions, from, expected) => {
  // Fields that a case doesn't list are ignored, but arrays must match in length and order, so the
  // filter cases also fix where a new filter goes.
  expect(after(actions, from)).toMatchObject(expected);
});

// Plain objects inherit a toString function, so a table look-up that ignored ownership would find
// it and run it as a patch.
test('an action of somebody else leaves the very same state', () => {
  // toBe compares references: even an equal copy would fail.
  expect(appReducer(initialAppState, { type: 'toString' })).toBe(initialAppState);
});
