/** Whether a request is running, and how the last one ended. */
export interface RequestState {
  errors: string[] | null;
  isLoaded: boolean;
  isLoading: boolean;
}

export const IDLE: RequestState = { errors: null, isLoaded: false, isLoading: false };

export const requestPending = (): RequestState => ({ ...IDLE, isLoading: true });
export const requestSucceeded = (): RequestState => ({ ...IDLE, isLoaded: true });
export const requestFailed = ({ errors }: { errors: string[] }): RequestState => ({ ...IDLE, errors });
