type ErrorLike = {
  name?: unknown;
  message?: unknown;
  status?: unknown;
  statusCode?: unknown;
  networkError?: unknown;
};

/** The loggable part of an error. An HTTP client's error also carries the request, with tokens and texts. */
export function describeError(error: unknown): string {
  if (typeof error === 'string') return error;
  if (typeof error !== 'object' || error === null) return String(error);
  const { name, message, status, statusCode, networkError } = error as ErrorLike;
  const code = statusCode ?? status ?? (networkError as ErrorLike | undefined)?.statusCode;
  return [name, message, code]
    .filter((part) => typeof part === 'string' || typeof part === 'number')
    .join(' ');
}

/** The one way to log a failure; every entry also reaches crash reporting. */
export function logError(where: string, error?: unknown): void {
  console.error(error === undefined ? where : `${where}: ${describeError(error)}`);
}
