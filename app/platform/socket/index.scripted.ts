import type { Socket } from './types';

/** A connection that does nothing by itself: the test opens it, breaks it, and plays the server. */
export class ScriptedSocket implements Socket {
  readyState = 0;
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onerror: Socket['onerror'] = null;
  readonly sent: string[] = [];
  constructor(readonly url: string) {}

  send(text: string): void {
    if (this.readyState !== 1) throw new Error('The socket is not open');
    this.sent.push(text);
  }
  close(): void {
    if (this.readyState < 2) this.readyState = 2;
  }

  open(): void {
    this.readyState = 1;
    this.onopen?.();
  }
  receive(text: string): void {
    this.onmessage?.({ data: text });
  }
  fail(): void {
    this.readyState = 3;
    this.onerror?.();
  }
  /** The other side has answered the close. */
  closed(): void {
    this.readyState = 3;
  }
}

/** Every socket that was opened, in order. */
export const sockets: ScriptedSocket[] = [];

export function openSocket(url: string): Socket {
  const socket = new ScriptedSocket(url);
  sockets.push(socket);
  return socket;
}
