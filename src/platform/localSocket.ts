import Constants from 'expo-constants';
import { localBackendOrigin } from './localBackend';

interface Member {
  hear(body: any): void;
  /** Runs at each opening, also after a break: what was said meanwhile is lost. */
  opened?(): void;
}

const RETRY_AFTER = 1_000;

const members = new Map<string, Set<Member>>();
let socket: WebSocket | undefined;

const each = (topic: string, run: (member: Member) => void) => [...(members.get(topic) ?? [])].forEach(run);

function connect() {
  const backend = localBackendOrigin(Constants.expoConfig?.extra?.BACKEND_URL ?? '');
  const opening = new WebSocket(`${backend.replace(/^http/, 'ws')}/socket`);
  socket = opening;
  opening.onopen = () => [...members.keys()].forEach(topic => each(topic, member => member.opened?.()));
  opening.onmessage = ({ data }) => {
    const { topic, body } = JSON.parse(String(data));
    each(topic, member => member.hear(body));
  };
  opening.onclose = () => setTimeout(connect, RETRY_AFTER);
}

/**
 * The one socket to the local backend, for what it says unasked. Each topic has its own members here and its own
 * listener there (`Domain.hears`). Opens with the first member and stays.
 */
export function joinLocalSocket(topic: string, member: Member) {
  const joined = members.get(topic) ?? new Set();
  members.set(topic, joined.add(member));
  if (!socket) connect();
  else if (socket.readyState === 1) member.opened?.();
  return {
    /** Says whether the socket was open; what is sent into a closed one is lost. */
    send(body: unknown): boolean {
      if (socket?.readyState !== 1) return false;
      socket.send(JSON.stringify({ topic, body }));
      return true;
    },
    leave: () => void joined.delete(member),
  };
}
