import { ApolloClient, ApolloLink, HttpLink, InMemoryCache, type OperationVariables } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { BatchHttpLink } from '@apollo/client/link/batch-http';
import { SetContextLink } from '@apollo/client/link/context';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { createClient, type Client } from 'graphql-ws';
import { map, type Observable } from 'rxjs';
import { getVersion, PLATFORM } from '../device/appInfo';
import { unfreeze } from '../host/unfreeze';
import { getState } from '../state/access';
import { getCurrentApiUrl } from './environments';
import { createErrorLink, createTimeoutLink, fetchBatch, splitSubscriptions } from './links';
import { checkOwner, checkRecordsOwner, currentOwner } from './requestOwner';
import { whileRunning } from './runningRequests';
import { fetchFromService } from './serviceClock';
import { bearer, prepareToken } from './tokens';

export const RESPONSE_TIMEOUT_MS = 60_000;
const BATCH = { batchInterval: 10, batchMax: 10 };
// Requests wait for transitions at most this long, because some screens animate endlessly.
const TRANSITION_LIMIT_MS = 1000;

type Headers = Record<string, string>;
type Context = { headers?: Headers };

/**
 * A response without its GraphQL errors: a field that failed is missing. `statusCode` is present exactly if there were
 * errors, and undefined if they have no status.
 */
export type GraphQLResponse<Data> = { data?: Data | null; statusCode?: number };

type QueryOptions<Data, Variables extends OperationVariables> = ApolloClient.QueryOptions<Data, Variables> & {
  /** An important query is sent at once instead of being batched. */
  context?: { important?: boolean };
};

/**
 * Apollo must see GraphQL errors, or it would cache the missing fields. They are stripped only here, for the callers.
 */
async function withoutErrors<Data>(request: Promise<{ data?: Data }>): Promise<GraphQLResponse<Data>> {
  try {
    const { data } = await request;
    return { data };
  } catch (error) {
    if (!CombinedGraphQLErrors.is(error)) throw error;
    return { data: error.data as Data, statusCode: error.extensions?.statusCode as number | undefined };
  }
}

/** The GraphQL client: headers, batching, timeout, cache. `tokens.ts` renews the token, `links.ts` handles a 401. */
class GraphQLService {
  private readonly timeoutLink = createTimeoutLink(RESPONSE_TIMEOUT_MS);
  private readonly errHandlerLink = createErrorLink();
  private appId?: string;
  private token?: string | null;
  private uri?: string;
  private wsClient?: Client;
  private cache = new InMemoryCache();
  private client?: ApolloClient;
  private authLink?: ApolloLink;

  /** The current request headers, merged over the existing ones. */
  generateHeader(_operation?: unknown, previous: Context = {}): { headers: Headers } {
    const { session, accountDetails } = getState();
    const appId: string = session.account?.legacyId ?? '';
    return {
      headers: {
        ...previous.headers,
        authorization: bearer(session.token),
        cookie: `GOOGAPPUID=${appId}`,
        'X-VT-App-Name': appId,
        'X-VT-App-Version': getVersion(),
        'X-VT-User-Id': accountDetails.details?.casId ?? '',
        'X-VT-Platform': PLATFORM.toLowerCase(),
        'X-VT-Currency-Code': accountDetails.details?.appCurrencyCode ?? 'USD',
      },
    };
  }

  /** A client serves one account, token and address; its cache does not outlive them. */
  private shouldRecreateClient(): boolean {
    const { account, token } = getState().session;
    const appId = account?.legacyId ?? '';
    const uri = getCurrentApiUrl();
    if (appId === this.appId && token === this.token && uri === this.uri) return false;
    // A new token alone doesn't end running subscriptions.
    if (appId !== this.appId || uri !== this.uri) this.close();
    this.appId = appId;
    this.token = token;
    this.uri = uri;
    return true;
  }

  private async updateAuthLink(): Promise<ApolloClient> {
    await prepareToken();
    if (this.shouldRecreateClient() || !this.client) {
      this.authLink = new SetContextLink((previous, operation) =>
        this.generateHeader(operation, previous as Context),
      );
      this.cache = new InMemoryCache();
      const transport = splitSubscriptions(this.getSubscriptionLink(), this.getHttpLink());
      this.client = new ApolloClient({
        cache: this.cache,
        link: ApolloLink.from([this.timeoutLink, this.errHandlerLink, this.authLink, transport]),
        devtools: { enabled: false },
      });
    }
    return this.client;
  }

  private getSubscriptionLink(): ApolloLink {
    this.wsClient ??= this.createWsLink({ uri: getCurrentApiUrl() });
    return new GraphQLWsLink(this.wsClient);
  }

  private getHttpLink(): ApolloLink {
    const uri = getCurrentApiUrl();
    return ApolloLink.split(
      (operation) => operation.getContext().important === true,
      new HttpLink({ uri, fetch: fetchFromService }),
      new BatchHttpLink({ uri, fetch: fetchBatch, ...BATCH }),
    );
  }

  /** Connects with the first subscription, and signs each connection with the token of that time. */
  private createWsLink({ uri }: { uri: string }): Client {
    const url = `${uri.replace(/^http/, 'ws').replace('/graphql', '')}/subscriptions`;
    const connectionParams = async () => {
      await prepareToken();
      return this.generateHeader().headers;
    };
    return createClient({ url, connectionParams });
  }

  /** Ends the subscriptions and drops the cache; a sign-out does so at once, other changes with the next request. */
  close(): void {
    void this.wsClient?.dispose();
    this.wsClient = undefined;
    this.client = undefined;
  }

  query<Data, Variables extends OperationVariables>(
    options: QueryOptions<Data, Variables>,
  ): Promise<GraphQLResponse<Data>> {
    return whileRunning(async () => {
      const owner = currentOwner();
      await this.waitUntilTransitionEnds();
      const client = await this.updateAuthLink();
      checkOwner(owner);
      const result = await withoutErrors(client.query<Data, Variables>(options));
      await this.waitUntilTransitionEnds();
      checkOwner(owner);
      return unfreeze(result);
    });
  }

  /** Resolves when the script thread is idle, so that data work doesn't make a transition stutter. */
  private waitUntilTransitionEnds(): Promise<void> {
    return new Promise((resolve) => {
      if (typeof requestIdleCallback === 'function')
        requestIdleCallback(() => resolve(), { timeout: TRANSITION_LIMIT_MS });
      else setTimeout(resolve, 0);
    });
  }

  mutate<Data, Variables extends OperationVariables>(
    options: ApolloClient.MutateOptions<Data, Variables>,
  ): Promise<GraphQLResponse<Data>> {
    return whileRunning(async () => {
      const owner = currentOwner();
      const client = await this.updateAuthLink();
      checkOwner(owner);
      const result = await withoutErrors(client.mutate<Data, Variables>(options));
      await this.cache.reset();
      checkRecordsOwner(owner);
      return result;
    });
  }

  async subscribe<Data, Variables extends OperationVariables>(
    options: ApolloClient.SubscribeOptions<Data, Variables>,
  ): Promise<Observable<GraphQLResponse<Data>>> {
    const owner = currentOwner();
    const client = await this.updateAuthLink();
    checkOwner(owner);
    return client.subscribe<Data, Variables>(options).pipe(map(({ data }) => ({ data })));
  }
}

export const VTGraphQL = new GraphQLService();
