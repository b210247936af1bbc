import type { ServerResponse } from 'node:http';
import { setTimeout as sleep } from 'node:timers/promises';
import { sendHtml, sendJson } from './http.ts';

/** A fault to inject into the matching requests. */
export type Fault = {
  /** The beginning of the path, such as "/graphql". Absent: every path of the API. */
  path?: string;
  /** A text that the request body holds, such as the name of a GraphQL field. */
  contains?: string;
  /** How many requests it affects. By default all, until the faults are cleared. */
  times?: number;
  delayMs?: number;
  /** Waits for this, where a fixed delay could end too early on a busy machine. */
  until?: Promise<unknown>;
  /** The HTTP status to respond with instead of handling the request. */
  status?: number;
  /** Responds with HTML instead of JSON, like a captive portal. */
  notJson?: boolean;
  /** Closes the connection without a response. */
  drop?: boolean;
  /** Handles the request, but drops the connection before the response. */
  loseAnswer?: boolean;
  /** Answers GraphQL operations with an error that carries this status. */
  errorStatus?: number;
  /** Answers GraphQL operations with "no" in place of their results: `false`, or null where a record is due. */
  denies?: boolean;
};

const concernsOperation = ({ errorStatus, denies }: Fault): boolean =>
  errorStatus !== undefined || denies === true;

export type SeenRequest = {
  method: string;
  path: string;
  headers: Record<string, string | string[] | undefined>;
  body: string;
};

const KEPT_REQUESTS = 1000;
const KEPT_TEXT = 100_000;

/** Lets tests inject faults and inspect the received requests. */
export class Control {
  readonly requests: SeenRequest[] = [];
  private faults: Fault[] = [];

  fail(...faults: Fault[]): void {
    this.faults.push(...faults.map((fault) => ({ ...fault })));
  }

  clear(): void {
    this.faults = [];
    this.requests.length = 0;
  }

  note(request: SeenRequest): void {
    this.requests.push({ ...request, body: request.body.slice(0, KEPT_TEXT) });
    if (this.requests.length > KEPT_REQUESTS) this.requests.shift();
  }

  /** Applies the first matching fault. Returns true if that ended the request. */
  async applyFault(path: string, body: string, response: ServerResponse): Promise<boolean> {
    const fault = this.take(path, body, (candidate) => !concernsOperation(candidate));
    if (!fault) return false;
    if (fault.delayMs) await sleep(fault.delayMs);
    await fault.until;
    if (fault.drop || fault.loseAnswer) response.destroy();
    else if (fault.notJson)
      sendHtml(
        response,
        fault.status ?? 200,
        '<!doctype html><title>Welcome</title><p>Please accept the terms of this network.</p>',
      );
    else if (fault.status)
      sendJson(response, fault.status, { errors: [{ message: 'The service was told to fail' }] });
    else return false;
    return !fault.loseAnswer;
  }

  /** How one GraphQL operation has to fail, if at all. */
  operationFault(text: string): Fault | undefined {
    return this.take('/graphql', text, concernsOperation);
  }

  private take(path: string, text: string, isWanted: (fault: Fault) => boolean): Fault | undefined {
    const fault = this.faults.find(
      (candidate) =>
        isWanted(candidate) &&
        path.startsWith(candidate.path ?? '') &&
        text.includes(candidate.contains ?? ''),
    );
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) this.faults = this.faults.filter((other) => other !== fault);
    }
    return fault;
  }
}
