import { isRefusal, TransportError } from './links';

type Response<Data> = { data?: Data | null; statusCode?: number };

/** A response without the result that was asked for. */
export class ResponseError extends Error {
  override readonly name = 'ResponseError';
  readonly isRefusal: boolean;

  /** `isDenied` if the service has answered "no", rather than failed. */
  constructor(
    message: string,
    readonly statusCode?: number,
    isDenied = false,
  ) {
    super(message);
    this.isRefusal = isDenied || isRefusal(statusCode);
  }
}

/**
 * Returns a field of a response's `data`, and throws if it is missing or null. The client reports GraphQL errors only
 * as missing fields.
 */
export function requireField<Data extends object, Name extends keyof Data>(
  { data, statusCode }: Response<Data>,
  name: Name,
): NonNullable<Data[Name]> {
  const value = data?.[name];
  if (value === undefined || value === null)
    throw new ResponseError(`The service's response lacks ${String(name)}`, statusCode);
  return value;
}

/** For a mutation whose result says nothing: throws only if the response has errors. */
export function requireNoErrors(response: Response<object>): void {
  if ('statusCode' in response)
    throw new ResponseError("The service's response has errors", response.statusCode);
}

type Outcome = boolean | { success?: boolean | null };

/** Returns the mutation's result, and throws unless it is true or reports `success`. */
export function requireSuccess<Data extends Partial<Record<Name, Outcome | null>>, Name extends keyof Data>(
  response: Response<Data>,
  name: Name,
): NonNullable<Data[Name]> {
  const result = requireField(response, name);
  const outcome: Outcome = result;
  if (!(typeof outcome === 'object' ? outcome.success : outcome))
    throw new ResponseError(`The service refused ${String(name)}`, response.statusCode, true);
  return result;
}

const FORBIDDEN = 403;

/**
 * Why the service won't do something, however often it is asked: the user may not, or the service doesn't accept what
 * was sent. Null for all other failures, such as an outage, after which another attempt may succeed.
 */
export function refusalOf(error: unknown): 'forbidden' | 'rejected' | null {
  const isResponse = error instanceof ResponseError;
  if (!(isResponse || error instanceof TransportError) || !error.isRefusal) return null;
  const status = isResponse ? error.statusCode : error.networkError.statusCode;
  return status === FORBIDDEN ? 'forbidden' : 'rejected';
}
