import { ApolloLink } from '@apollo/client';
import { ServerError, ServerParseError } from '@apollo/client/errors';
import { OperationTypeNode, type GraphQLFormattedError } from 'graphql';
import { catchError, concatMap, from, of, throwError, timeout, type Observable } from 'rxjs';
import { dispatch } from '../state/access';
import { SessionActions } from '../state/SessionActions';
import { currentOwner, hasLeft, type Owner } from './requestOwner';
import { fetchFromService } from './serviceClock';
import { replaceToken } from './tokens';

type ServiceGraphQLError = GraphQLFormattedError & { status?: number; code?: string | number };
type EmbeddedStatus = { exception?: { status?: number } };

/** Whether a request fails with this status however often it is repeated. */
export const isRefusal = (status?: number): boolean => status === 400 || status === 403 || status === 422;

/** The service has refused several operations at once, perhaps because of only one of them. */
class RefusedBatchError extends Error {}

export async function fetchBatch(...request: Parameters<typeof fetch>): Promise<Response> {
  const response = await fetchFromService(...request);
  if (!isRefusal(response.status)) return response;
  const operations = JSON.parse(String(request[1]?.body)) as unknown[];
  if (operations.length > 1) throw new RefusedBatchError();
  return response;
}

/** A transport error, stripped for logging: the original carries the response, and parser messages quote it. */
export class TransportError extends Error {
  override readonly name = 'TransportError';
  readonly networkError: { name: string; message: string; statusCode?: number };
  /** Whether the service itself has refused the request. A network or a gateway responds with a page. */
  readonly isRefusal: boolean;

  constructor(cause: Error, status?: number) {
    const isUnreadable = ServerParseError.is(cause);
    const message = isUnreadable ? 'The response is not JSON' : cause.message;
    super(message);
    const statusCode = isUnreadable || ServerError.is(cause) ? cause.statusCode : status;
    this.networkError = { name: cause.name, message, statusCode };
    this.isRefusal = ServerError.is(cause) && isRefusal(cause.statusCode) && /^\s*[[{]/.test(cause.bodyText);
  }
}

const isSubscription = ({ operationType }: ApolloLink.Operation): boolean =>
  operationType === OperationTypeNode.SUBSCRIPTION;

/** Times out queries and mutations. Subscriptions may stay silent. */
export const createTimeoutLink = (limitMs: number): ApolloLink =>
  new ApolloLink((operation, forward) => {
    const responses = forward(operation);
    if (isSubscription(operation)) return responses;
    return responses.pipe(
      timeout({
        first: limitMs,
        with: () => throwError(() => new TransportError(new Error(`No response within ${limitMs} ms`))),
      }),
    );
  });

/** The status of a GraphQL error, or the digits of its code. */
function statusOf({ status, code }: ServiceGraphQLError): number {
  return status || Number.parseInt(String(code ?? '').replace(/\D/g, ''), 10);
}

/** Whether to repeat a request whose token was rejected. Signs out if the service won't give another one. */
async function canRepeat(operation: ApolloLink.Operation, owner: Owner): Promise<boolean> {
  const { authorization } = (operation.getContext().headers ?? {}) as { authorization?: string };
  const renewal = await replaceToken(authorization);
  if (hasLeft(owner)) return false;
  if (renewal === 'refused') dispatch(SessionActions.logout(true));
  return renewal === 'renewed';
}

/** The status inside the first GraphQL error travels on in `extensions`. */
function withStatusCode(result: ApolloLink.Result): ApolloLink.Result {
  const first = result.errors?.[0];
  if (!first) return result;
  const statusCode = (first.extensions as EmbeddedStatus | undefined)?.exception?.status;
  return { ...result, extensions: { ...result.extensions, statusCode } };
}

const isUnauthorized = (reply: ApolloLink.Result | TransportError): boolean =>
  reply instanceof TransportError
    ? reply.networkError.statusCode === 401
    : Boolean(reply.errors?.[0] && statusOf(reply.errors[0]) === 401);

/**
 * Repeats a request once with a new token, or signs out, after a 401 of either kind. The operations of a refused batch
 * are repeated one by one.
 */
export const createErrorLink = (): ApolloLink =>
  new ApolloLink((operation, forward) => {
    const owner = currentOwner();
    const request = (): Observable<ApolloLink.Result | TransportError> =>
      forward(operation).pipe(
        catchError((error: Error) => {
          if (!(error instanceof RefusedBatchError)) return of(new TransportError(error));
          operation.setContext({ important: true });
          return request();
        }),
      );
    const send = (isLast: boolean): Observable<ApolloLink.Result> =>
      request().pipe(
        concatMap((reply) => {
          const settled =
            reply instanceof TransportError ? throwError(() => reply) : of(withStatusCode(reply));
          if (!isUnauthorized(reply)) return settled;
          return from(canRepeat(operation, owner)).pipe(
            concatMap((isRenewed) => (isRenewed && !isLast ? send(true) : settled)),
          );
        }),
      );
    return send(isSubscription(operation));
  });

export const splitSubscriptions = (subscriptions: ApolloLink, others: ApolloLink): ApolloLink =>
  ApolloLink.split(isSubscription, subscriptions, others);
