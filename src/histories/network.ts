import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';
import type { Service } from '../../service/index.ts';
import type { Random } from '../../service/sample/random.ts';
import type { Uploads } from './uploads';
import { runIn, type Machine } from './virtualTime';

/**
 * What can happen to a request: it never arrives, is refused, takes long, or is carried out without a response. After
 * the last of these, nothing gets through for a while.
 */
export const FAULTS = ['dropped', 'refused', 'slow', 'lost', 'cut off'] as const;
type Fault = (typeof FAULTS)[number];

const SLOW_MS = 45_000;
const CUT_OFF_MS = 15_000;
const REFUSAL = { data: null, errors: [{ message: 'The service is overloaded', status: 503 }] };

const sleep = (ms: number) => new Promise<void>((resolve) => void setTimeout(resolve, ms));

/** Hands the request to the service without a connection. */
function callService(service: Service, url: string, init: RequestInit): Promise<Response> {
  return new Promise((resolve, reject) => {
    const { pathname, search, host } = new URL(url);
    const request = Object.assign(Readable.from([Buffer.from((init.body as string | undefined) ?? '')]), {
      method: init.method ?? 'GET',
      url: pathname + search,
      headers: { ...Object.fromEntries(new Headers(init.headers)), host },
    });
    let head: ResponseInit = {};
    const response = {
      headersSent: false,
      writeHead(status: number, headers: Record<string, string>) {
        response.headersSent = true;
        head = { status, headers: { ...headers, Date: new Date().toUTCString() } };
      },
      end: (body: BodyInit) => resolve(new Response(body, head)),
      destroy: () => reject(new TypeError('Network request failed')),
    };
    service.handle(request as unknown as IncomingMessage, response as unknown as ServerResponse);
  });
}

/** A phone's way to the service. */
export class Network {
  isConnected = true;
  /** Hits the next change that the phone sends. */
  nextFault: Fault | null = null;
  private cutOffUntil = 0;

  constructor(
    private readonly owner: string,
    private readonly service: Service,
    private readonly uploads: Uploads,
    private readonly random: Random,
  ) {}

  private takeFault(body: unknown): Fault | null {
    const fault = String(body).includes('mutation') ? this.nextFault : null;
    if (fault) this.nextFault = null;
    return fault;
  }

  private async travel(fault: Fault | null): Promise<void> {
    await sleep(20 + this.random.below(200) + (fault === 'slow' ? SLOW_MS : 0));
    if (!this.isConnected || Date.now() < this.cutOffUntil) throw new TypeError('Network request failed');
  }

  private async exchange(url: string, init: RequestInit): Promise<Response> {
    // A lost response with new tokens can end the session, which is not what these histories are about.
    if (url.endsWith('/access-token')) {
      if (this.isConnected) return callService(this.service, url, init);
      throw new TypeError('Network request failed');
    }
    const fault = this.takeFault(init.body);
    const sentAt = Date.now();
    await this.travel(fault);
    if (fault === 'dropped') throw new TypeError('Network request failed');
    if (fault === 'refused') {
      const isBatch = String(init.body).startsWith('[');
      const count = isBatch ? (JSON.parse(String(init.body)) as unknown[]).length : 1;
      const refusals = Array.from({ length: count }, () => REFUSAL);
      return Response.json(isBatch ? refusals : REFUSAL);
    }
    this.uploads.noteRequest(String(init.body), this.owner, sentAt, Date.now());
    const response = await callService(this.service, url, init);
    if (fault === 'cut off') this.cutOffUntil = Date.now() + CUT_OFF_MS;
    await this.travel(null);
    if (fault === 'lost') throw new TypeError('Network request failed');
    return response;
  }

  /** The `fetch` of a process. A request that has left goes on without it. */
  fetchFor(process: Machine, service: Machine): typeof fetch {
    return (url, init = {}) =>
      new Promise((resolve, reject) => {
        const whileRunning =
          <Value>(settle: (value: Value) => void) =>
          (value: Value) => {
            if (process.isRunning) settle(value);
          };
        init.signal?.addEventListener('abort', () => reject(new DOMException('Aborted', 'AbortError')));
        void runIn(service, () => this.exchange(String(url), init)).then(
          whileRunning(resolve),
          whileRunning(reject),
        );
      });
  }
}
