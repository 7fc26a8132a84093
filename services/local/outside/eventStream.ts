import type { FastifyReply } from 'fastify';

/** Sends what happens to every page that listens with an `EventSource`. */
export function eventStream() {
  const listeners = new Set<FastifyReply>();
  const tell = (event: unknown, reply?: FastifyReply) => reply?.raw.write(`data: ${JSON.stringify(event)}\n\n`);
  return {
    join(reply: FastifyReply) {
      // The headers that let pages of another origin listen are on the reply already.
      const headers = reply.getHeaders() as Record<string, string>;
      reply.hijack();
      reply.raw.writeHead(200, { ...headers, 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
      reply.raw.write(': here\n\n');
      listeners.add(reply);
      reply.raw.on('close', () => listeners.delete(reply));
    },
    send(event: unknown) {
      for (const listener of listeners) tell(event, listener);
    },
    sendToNewest(event: unknown) {
      tell(event, [...listeners].at(-1));
    },
    get size() {
      return listeners.size;
    },
  };
}
