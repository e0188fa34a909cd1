import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import { domains } from './domains';
import { pause } from './time';
import type { Backend } from './types';

/** One open app. */
export interface Line {
  send(topic: string, body: unknown): void;
}

/** Answers the apps' one socket at `/socket`; each topic on it has its own listener. Answers how to close it. */
export function openSocket(server: Server, backend: Backend): () => void {
  const sockets = new WebSocketServer({ server, path: '/socket' });
  sockets.on('connection', socket => {
    const line: Line = { send: (topic, body) => socket.send(JSON.stringify({ topic, body })) };
    backend.lines.add(line);
    socket.on('close', () => backend.lines.delete(line));
    socket.on('message', data => {
      const { topic, body } = JSON.parse(String(data));
      for (const domain of domains) domain.hears?.[topic]?.(body, line, backend);
    });
  });
  return () => {
    for (const socket of sockets.clients) socket.terminate();
    sockets.close();
  };
}

/** Tells every open app; waits a while for one that is only just starting. Answers how many heard it. */
export async function tellApps({ lines }: Backend, topic: string, body: unknown): Promise<number> {
  for (let waited = 0; !lines.size && waited < 5_000; waited += 50) await pause(50);
  for (const line of lines) line.send(topic, body);
  return lines.size;
}
