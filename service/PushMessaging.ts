/*
 * Delivers push messages over WebSockets, with one current socket and one queue per token. `send`
 * writes to an open socket or else appends to the queue, which `handleUpgrade` empties once the
 * device connects. A closed socket stays in the map until a new one replaces it, so its ready
 * state decides, not its presence.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import type { PushMessage } from '../src/host/notificationTypes.ts';

/**
 * A full queue loses its oldest message first: the 101st pushes out the first.
 */
const QUEUE_LIMIT = 100;

/** Plays the push messaging service for browsers, which connect to "/push?token=". */
export class PushMessaging {
  private readonly server = new WebSocketServer({ noServer: true });
  private readonly sockets = new Map<string, WebSocket>();
  private readonly queues = new Map<string, PushMessage[]>();

  /** A message for a device that is not connected waits until it is. */
  send(token: string, message: PushMessage): void {
    const socket = this.sockets.get(token);
    if (socket && socket.readyState === socket.OPEN) socket.send(JSON.stringify(message));
    else this.queues.set(token, [...(this.queues.get(token) ?? []), message].slice(-QUEUE_LIMIT));
  }

  handleUpgrade(request: IncomingMessage, stream: Duplex, head: Buffer): void {
    const token = new URL(request.url ?? '', 'http://localhost').searchParams.get('token') ?? '';
    this.server.handleUpgrade(request, stream, head, (socket) => {
      socket.on('error', () => socket.terminate());
      this.sockets.set(token, socket);
      const queued = this.queues.get(token) ?? [];
      // The queue is deleted before the messages go out, because `send` queues them again if the
      // socket has closed meanwhile; deleting it afterwards would lose those.
      this.queues.delete(token);
      queued.forEach((message) => this.send(token, message));
    });
  }

  close(): void {
    this.server.clients.forEach((socket) => socket.terminate());
    this.server.close();
  }
}
