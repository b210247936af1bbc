/** An asynchronous function whose failure goes to a handler; the caller then gets what the handler returns. */
export const catchErrors =
  <Arguments extends unknown[], Result, Handled>(
    run: (...args: Arguments) => Promise<Result> | undefined | void,
    onError: (error: unknown) => Handled | PromiseLike<Handled>,
  ) =>
  (...args: Arguments): Promise<Result | Handled> | undefined =>
    run(...args)?.catch(onError);
