import { ApolloLink } from '@apollo/client';
import { ServerError, ServerParseError } from '@apollo/client/errors';
import { catchError, map, throwError, timeout } from 'rxjs';
import { OperationTypeNode, type GraphQLFormattedError } from 'graphql';
import { dispatch, getState } from '../state/access';
import { SessionActions } from '../state/SessionActions';

type ServiceGraphQLError = GraphQLFormattedError & { status?: number; code?: string | number };
type EmbeddedStatus = { exception?: { status?: number } };

/** A transport error, stripped for logging: the original carries the response, and parser messages quote it. */
export class TransportError extends Error {
  override readonly name = 'TransportError';
  readonly networkError: { name: string; message: string; statusCode?: number };

  constructor(cause: Error) {
    const isUnreadable = ServerParseError.is(cause);
    const message = isUnreadable ? 'The answer is not JSON' : cause.message;
    super(message);
    const statusCode = isUnreadable || ServerError.is(cause) ? cause.statusCode : undefined;
    this.networkError = { name: cause.name, message, statusCode };
  }
}

const isSubscription = ({ operationType }: ApolloLink.Operation): boolean =>
  operationType === OperationTypeNode.SUBSCRIPTION;

/** Times out queries and mutations. Subscriptions may stay silent. */
export const createTimeoutLink = (limitMs: number): ApolloLink =>
  new ApolloLink((operation, forward) => {
    const answers = forward(operation);
    if (isSubscription(operation)) return answers;
    return answers.pipe(
      timeout({
        first: limitMs,
        with: () => throwError(() => new TransportError(new Error(`No answer within ${limitMs} ms`))),
      }),
    );
  });

/** The status of a GraphQL error, or the digits of its code. */
function statusOf({ status, code }: ServiceGraphQLError): number {
  return status || Number.parseInt(String(code ?? '').replace(/\D/g, ''), 10);
}

/** A rejected token ends the session, unless it was replaced after the request was sent. */
function signOutAfter401(operation: ApolloLink.Operation): void {
  const { authorization } = (operation.getContext().headers ?? {}) as { authorization?: string };
  const isFormer = authorization !== undefined && authorization !== bearer(getState().session?.token);
  if (!isFormer) dispatch(SessionActions.logout(true));
}

export const bearer = (token: string | null | undefined): string => (token ? `Bearer ${token}` : '');

/** Signs out after a 401 of either kind. The status inside the first GraphQL error travels on in `extensions`. */
export const createErrorLink = (): ApolloLink =>
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      map((result): ApolloLink.Result => {
        const first = result.errors?.[0] as ServiceGraphQLError | undefined;
        if (!first) return result;
        if (statusOf(first) === 401) signOutAfter401(operation);
        const statusCode = (first.extensions as EmbeddedStatus | undefined)?.exception?.status;
        return { ...result, extensions: { ...result.extensions, statusCode } };
      }),
      catchError((error: Error) => {
        const failure = new TransportError(error);
        if (failure.networkError.statusCode === 401) signOutAfter401(operation);
        return throwError(() => failure);
      }),
    ),
  );

export const splitSubscriptions = (subscriptions: ApolloLink, others: ApolloLink): ApolloLink =>
  ApolloLink.split(isSubscription, subscriptions, others);
