type Sync = Record<string, unknown>;

/**
 * Slices whose capability is not built yet, with the state that other parts already read. Each row gives
 * way to the capability's own reducer.
 */
export const laterSlices = {
  activityFeed: {},
  appointments: {},
  campaigns: {},
  communicationTemplate: {},
  companies: {},
  contacts: {
    sync: {} as Sync,
    localCount: 0,
    contactCallScreen: {} as { showContactCall?: boolean; contact?: object | null; phoneNumber?: string | null },
  },
  conversationScreens: {},
  feedback: {},
  invoices: {},
  logger: {},
  mergeField: {},
  emails: {},
  notifications: {},
  notes: {},
  page: {},
  quotes: {},
  snap: {},
  tags: {},
  tasks: { sync: {} as Sync },
  timelines: { sync: {} as Sync },
  trustedProducts: { isPendingResponse: false },
  voicemailGreetings: { data: [] as unknown[] },
};

export type LaterSlices = typeof laterSlices;
