import { dispatch } from '../state/access';
import { patchReducer } from '../state/patchReducer';

const KEPT_RECORDS = 1000;

export type LogLevel = 'debug' | 'error' | 'info' | 'log' | 'warn';

export interface LogRecord {
  date: string;
  level: LogLevel;
  data: unknown[];
}

export interface LoggerState {
  /** Newest first. */
  logs: LogRecord[];
}

/** A request's error also carries the request, with its token and texts. */
const reduceErrors = (_key: string, value: unknown) =>
  value instanceof Error ? { name: value.name, message: value.message } : value;

/** A copy that can be stored. What JSON can't hold, such as a circular value, becomes its text. */
function toStorable(value: unknown): unknown {
  try {
    return JSON.parse(JSON.stringify(value, reduceErrors));
  } catch {
    return String(value);
  }
}

export const LoggerActions = {
  LOG: 'LOG',
  log: (level: LogLevel, data: unknown[]) => ({
    type: LoggerActions.LOG,
    log: { date: new Date().toISOString(), level, data: data.map(toStorable) },
  }),
} as const;

export const loggerReducer = patchReducer<LoggerState>(
  { logs: [] },
  {
    [LoggerActions.LOG]: ({ log }: { log: LogRecord }, { logs = [] }) => ({
      logs: [log, ...logs].slice(0, KEPT_RECORDS),
    }),
  },
);

const writerOf =
  (level: LogLevel) =>
  (...data: unknown[]): void => {
    dispatch(LoggerActions.log(level, data));
    if (level === 'error') console.error(...data);
  };

/** The log that the developer tools show. It outlives a sign-out: never write tokens or customers' data to it. */
export const InAppLogger = {
  debug: writerOf('debug'),
  error: writerOf('error'),
  info: writerOf('info'),
  log: writerOf('log'),
  warn: writerOf('warn'),
};
