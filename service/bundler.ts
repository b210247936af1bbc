import { request as forward, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';

/** Passes a request on to the bundler of `npm run dev`, so that app and API share one origin. */
export function proxyRequest(bundler: URL, request: IncomingMessage, response: ServerResponse): void {
  const { method, url, headers } = request;
  const target = {
    host: bundler.hostname,
    port: bundler.port,
    method,
    path: url,
    headers: { ...headers, host: bundler.host },
  };
  const onward = forward(target, (reply) => {
    response.writeHead(reply.statusCode ?? 502, reply.headers);
    reply.pipe(response);
  });
  onward.on('error', () => {
    if (response.headersSent) response.destroy();
    else
      response
        .writeHead(502, { 'Content-Type': 'text/plain' })
        .end('The bundler does not answer yet. Reload in a moment.');
  });
  request.pipe(onward);
}

/** The same for the socket over which the bundler announces changed files. */
export function proxySocket(bundler: URL, request: IncomingMessage, socket: Duplex, head: Buffer): void {
  const onward = connect(Number(bundler.port), bundler.hostname, () => {
    const headers = Object.entries({ ...request.headers, host: bundler.host, origin: bundler.origin });
    onward.write(
      `GET ${request.url} HTTP/1.1\r\n${headers.map(([name, value]) => `${name}: ${value}\r\n`).join('')}\r\n`,
    );
    onward.write(head);
    socket.pipe(onward).pipe(socket);
  });
  onward.on('error', () => socket.destroy());
  socket.on('error', () => onward.destroy());
}
