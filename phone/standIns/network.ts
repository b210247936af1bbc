/*
 * Carries the app's HTTP requests and WebSockets over real connections, after `route` has checked
 * and rewritten each address. Requests go through `request`, which reads the whole body before it
 * answers; the fetch module stores that answer where the response object can find it. Sockets are
 * kept by the id the app chose, and their events are emitted back with it. The `isConnected` flag
 * governs both kinds of traffic and the state reported to the app.
 */
import { WebSocket } from 'ws';
import { LOCAL_ORIGIN } from '../../scripts/localSettings.ts';
import type { Android } from '../runtime/Android.ts';
import { SharedObject } from '../runtime/sharedObjects.ts';

type Answer = { response: Response; body: Uint8Array<ArrayBuffer> };
type Request = (url: string, init?: RequestInit) => Promise<Answer>;

function installFetch({ modules, runtime }: Android, request: Request): void {
  // Links the two classes: `NativeRequest` stores the answer under the response object, and
  // `NativeResponse` looks itself up. The weak map lets an answer go together with its response.
  const answers = new WeakMap<object, Answer>();
  // Before an answer is there the body is empty, and the getters above all give undefined.
  const bodyOf = (response: object) => answers.get(response)?.body ?? new Uint8Array();

  class NativeResponse extends SharedObject {
    get status() {
      return answers.get(this)?.response.status;
    }

    get statusText() {
      return answers.get(this)?.response.statusText;
    }

    get url() {
      return answers.get(this)?.response.url;
    }

    get redirected() {
      return answers.get(this)?.response.redirected;
    }

    get _rawHeaders() {
      return runtime.copy([...(answers.get(this)?.response.headers ?? [])]);
    }

    text() {
      return new TextDecoder().decode(bodyOf(this));
    }

    arrayBuffer() {
      // Returns the backing buffer as it is, which is right only because `exchange` builds the
      // body over a whole buffer of its own.
      return bodyOf(this).buffer;
    }

    startStreaming() {
      // The body is complete by now, so it is handed over in one piece and there is no stream left
      // to cancel.
      return bodyOf(this);
    }

    cancelStreaming() {}
  }

  class NativeRequest extends SharedObject {
    readonly #response: object;
    readonly #abort = new AbortController();

    constructor(response: object) {
      super();
      this.#response = response;
    }

    async start(url: string, init: { method: string; headers: [string, string][] }, body: Uint8Array | null) {
      const { method, headers } = init;
      const { signal } = this.#abort;
      // Stored only when the whole exchange has succeeded. A failed or cancelled one rejects
      // `start` and leaves the response without a status.
      answers.set(
        this.#response,
        await request(url, { method, headers, signal, body: body && Buffer.from(body) }),
      );
    }

    cancel() {
      this.#abort.abort();
    }
  }

  modules.expo('ExpoFetchModule', { NativeRequest, NativeResponse });
}

function installWebSockets(android: Android, route: (url: string) => string): Map<number, WebSocket> {
  const sockets = new Map<number, WebSocket>();
  android.modules.turbo('WebSocketModule', {
    connect(
      url: string,
      protocols: string[] | null,
      { headers }: { headers?: Record<string, string> },
      id: number,
    ) {
      // `route` and the constructor throw at once, while a refused connection fails later. Both
      // end in the same event, so the app never sees an exception from `connect`.
      const fail = (error: unknown) => android.emit('websocketFailed', { id, message: String(error) });
      try {
        const socket = new WebSocket(route(url), [...(protocols ?? [])], { headers })
          .on('open', () => android.emit('websocketOpen', { id, protocol: socket.protocol }))
          .on('message', (data) => android.emit('websocketMessage', { id, type: 'text', data: String(data) }))
          .on('close', (code, reason) =>
            android.emit('websocketClosed', { id, code, reason: String(reason) }),
          )
          .on('error', fail);
        sockets.set(id, socket);
      } catch (error) {
        fail(error);
      }
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  });
  return sockets;
}

/** Requests and WebSockets, which reach the local service and nothing else, and the connection's state. */
export function installNetwork(android: Android) {
  const { modules, runtime } = android;
  const serviceHost = new URL(android.serviceUrl).host;
  let isConnected = true;

  const state = () => ({
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    isInternetReachable: isConnected,
    details: {},
  });

  function route(address: string): string {
    const url = new URL(address);
    // Two hosts are accepted, the configured local one and the service's own, and both lead to the
    // service. If they are `a:1` and `b:2`, a request for `/x` on `a:1` goes to `/x` on `b:2`.
    const isLocal = [new URL(LOCAL_ORIGIN).host, serviceHost].includes(url.host);
    // Being offline and asking for a foreign host give the same error, as a failed name lookup
    // would.
    if (!isConnected || !isLocal) throw new Error(`Unable to resolve host "${url.hostname}"`);
    url.host = serviceHost;
    return url.href;
  }

  async function exchange(url: string, init?: RequestInit): Promise<Answer> {
    // Since this function is async, an error thrown by `route` reaches the caller as a rejected
    // promise.
    const response = await fetch(route(url), init);
    return { response, body: new Uint8Array(await response.arrayBuffer()) };
  }
  const request: Request = (url, init) => runtime.track(exchange(url, init));

  installFetch(android, request);
  const sockets = installWebSockets(android, route);
  // `terminate` cuts the connection without the closing handshake.
  const dropSockets = () => sockets.forEach((socket) => socket.terminate());
  runtime.onStop(dropSockets);
  modules.turbo('RNCNetInfo', { getCurrentState: state });

  return {
    request,
    setConnected(next: boolean) {
      // The flag changes first, so that an app which reconnects as its sockets drop is refused,
      // and `state()` below reports the new value. Going online again doesn't reopen sockets.
      isConnected = next;
      if (!next) dropSockets();
      android.emit('netInfo.networkStatusDidChange', state());
    },
  };
}

export type Network = ReturnType<typeof installNetwork>;
