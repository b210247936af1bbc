/*
 * Runs the local HTTP and WebSocket service. `startService` creates the state, the tokens and the
 * fault control once and shares them among the route groups, so what one handler changes the
 * others see. A request passes through route lookup, body reading, recording and faults before its
 * handler runs; one without a route goes to the bundler, the static folder or a 404. `handle`
 * turns failures on the way into JSON errors. Upgrades to WebSockets take their own path, past the
 * recording and the faults.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { proxyRequest, proxySocket } from './bundler.ts';
import { Control, type Fault } from './control.ts';
import { createGraphqlServer } from './graphql.ts';
import { HttpError, parseJson, readBody, sendJson, type Routes } from './http.ts';
import { sampleMediaRoutes } from './sampleMedia.ts';
import { modules } from './modules/index.ts';
import { createOutsideWorld, type Play } from './outsideWorld.ts';
import { signInRoutes } from './signIn.ts';
import { makeState, type ServiceState } from './state.ts';
import { serveStatic } from './staticFiles.ts';
import { Tokens } from './tokens.ts';
import { uploadRoutes } from './uploads.ts';

/**
 * Omitted options fall back in `startService` to port 3000, 60 contacts, tokens of 3600 seconds
 * and no control routes.
 */
export type ServiceOptions = {
  /** 0 picks a free port. */
  port?: number;
  /** How many contacts the sample account has. */
  size?: number;
  /** How many seconds an access token lasts. */
  tokenLifetime?: number;
  /** The built app. */
  staticFolder?: string;
  /** The address of a running bundler, which then serves the app in place of the folder. */
  bundler?: string;
  /** Lets other processes on this machine steer the service through /__control. */
  allowControl?: boolean;
};

export type Service = {
  url: string;
  /**
   * The port really bound, which differs from the option when that was 0.
   */
  port: number;
  /** Makes the service slow or faulty, and shows what reached it. */
  control: Control;
  /** Lets something happen outside the app, as the buttons of the page "/outside" do. */
  play: Play;
  /**
   * The tokens and the state are the very objects that the handlers use, so a change made here
   * shows in later responses.
   */
  tokens: Tokens;
  state: ServiceState;
  /** Handles a request that needs no connection, such as one of a test in this process. */
  handle: (request: IncomingMessage, response: ServerResponse) => void;
  close: () => Promise<void>;
};

/** Remote configuration, experiments and analytics batches. */
const settingsRoutes = (state: ServiceState): Routes => ({
  'GET /remote-config': ({ response }) => sendJson(response, 200, state.remoteConfig),
  'GET /experiments': ({ response }) => sendJson(response, 200, state.experiments),
  'POST /1/batch/': ({ response, url, body }) => {
    const events = parseJson(body);
    if (!Array.isArray(events)) throw new HttpError(400, 'A batch is a list of events');
    // The rest of the path is the key: a POST to `/1/batch/abc` appends to the list `abc`, which a
    // GET of the same path returns.
    (state.events[url.pathname.slice('/1/batch/'.length)] ??= []).push(...(events as unknown[]));
    // The reply has one entry per event, so a batch of three gets three of them.
    sendJson(
      response,
      200,
      events.map(() => ({ status: 202 })),
    );
  },
  'GET /1/batch/': ({ response, url }) =>
    sendJson(response, 200, state.events[url.pathname.slice('/1/batch/'.length)] ?? []),
});

const controlRoutes = (control: Control): Routes => ({
  'GET /__control': ({ response }) => sendJson(response, 200, { requests: control.requests }),
  'POST /__control': ({ response, body }) => {
    // `flat` lets the body be a single fault or a list of them.
    control.fail(...([parseJson(body)].flat() as Fault[]));
    sendJson(response, 200, {});
  },
  'DELETE /__control': ({ response }) => {
    // Forgets the recorded requests along with the faults.
    control.clear();
    sendJson(response, 200, {});
  },
});

/**
 * An exact key wins. Otherwise the first key that ends in "/" and begins the wanted text is taken,
 * in the order of the table, so `GET /1/batch/abc` finds `GET /1/batch/`. Of two overlapping
 * prefixes, the one listed first wins.
 */
function findRoute(routes: Routes, method: string, path: string): Routes[string] | undefined {
  const wanted = `${method} ${path}`;
  return (
    routes[wanted] ??
    routes[Object.keys(routes).find((key) => key.endsWith('/') && wanted.startsWith(key)) ?? '']
  );
}

/** Starts the stand-in for the hosted service. It is reachable from this machine only. */
export async function startService(options: ServiceOptions = {}): Promise<Service> {
  const { port = 3000, size = 60, tokenLifetime = 3600, staticFolder, allowControl = false } = options;
  const bundler = options.bundler ? new URL(options.bundler) : null;
  const state = makeState(size);
  const tokens = new Tokens(tokenLifetime);
  const control = new Control();
  const graphql = createGraphqlServer(state, tokens, control);
  // Where two groups hold the same key, the later one wins, and the modules come last. A module
  // without routes adds nothing, since `Object.assign` skips undefined.
  const routes: Routes = {
    ...graphql.routes,
    ...signInRoutes(state, tokens),
    ...uploadRoutes(state, tokens),
    ...settingsRoutes(state),
    ...sampleMediaRoutes,
    ...Object.assign({}, ...modules.map((module) => module.routes?.(state, tokens))),
  };
  const outside = createOutsideWorld(state, control);
  // Faults never apply to these paths, or they could not be cleared.
  const reliableRoutes = { ...outside.routes, ...(allowControl && controlRoutes(control)) };

  async function handleRequest(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const method = request.method ?? 'GET';
    const url = new URL(request.url ?? '/', 'http://localhost');
    const reliable = findRoute(reliableRoutes, method, url.pathname);
    const route = reliable ?? findRoute(routes, method, url.pathname);
    // This has to come before the body is read: the proxy pipes the request onward, and a stream
    // that was already consumed would have nothing left to pass on.
    if (!route) {
      if (bundler) proxyRequest(bundler, request, response);
      else if (staticFolder) await serveStatic(staticFolder, request, response);
      else throw new HttpError(404, 'Not found');
      return;
    }
    const body = await readBody(request);
    if (!reliable) {
      const text = body.toString('utf8');
      // Noted before the fault applies, so that a request which is then dropped or refused still
      // shows up among the recorded ones.
      control.note({ method, path: url.pathname + url.search, headers: request.headers, body: text });
      // With `loseAnswer`, the response is destroyed but the result is false, so the handler below
      // still runs and its changes take effect.
      if (await control.applyFault(url.pathname, text, response)) return;
    }
    await route({ request, response, url, body });
  }

  const handle = (request: IncomingMessage, response: ServerResponse) => {
    // Node ignores the promise of a request listener, so a failure that is not caught here would
    // become an unhandled rejection.
    handleRequest(request, response).catch((error: unknown) => {
      // Once the headers are out, the status can't change any more. Cutting the connection at
      // least shows the client that the response is incomplete.
      if (response.headersSent) {
        response.destroy();
        return;
      }
      // An `HttpError` is an expected answer, such as 413 for a body that is too large, and
      // reaches the client with its message. Others are logged here and go out as a plain 500
      // without their details.
      if (!(error instanceof HttpError)) console.error(error);
      const status = error instanceof HttpError ? error.status : 500;
      sendJson(response, status, {
        errors: [{ message: status === 500 ? 'The service failed' : (error as Error).message }],
      });
    });
  };
  const server = createServer(handle);

  server.on('upgrade', (request, socket, head) => {
    const { subscriptions } = graphql;
    if (request.url?.startsWith('/subscriptions')) {
      // A `ws` server without a port of its own doesn't emit `connection` after an upgrade. The
      // GraphQL handler waits for that event, so it is emitted by hand.
      subscriptions.handleUpgrade(request, socket, head, (client) =>
        subscriptions.emit('connection', client, request),
      );
    } else if (request.url?.startsWith('/push?')) state.push.handleUpgrade(request, socket, head);
    else if (bundler) proxySocket(bundler, request, socket, head);
    else socket.destroy();
  });

  // A failed `listen` reports through the `error` event. Rejecting with it lets the caller see the
  // code, such as the `EADDRINUSE` that `serve` checks for.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  const boundPort = (server.address() as AddressInfo).port;
  return {
    url: `http://localhost:${boundPort}`,
    port: boundPort,
    control,
    play: outside.play,
    tokens,
    state,
    handle,
    // The order matters: `closeAllConnections` doesn't touch upgraded sockets, so subscriptions
    // and push sockets end first. Then it cuts the HTTP connections that are still open, for which
    // `server.close` would otherwise wait.
    close: async () => {
      await graphql.close();
      state.push.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}
