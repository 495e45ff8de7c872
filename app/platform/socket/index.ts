import { locate } from '../http';
import type { Socket } from './types';

export const openSocket = (url: string): Socket => new WebSocket(locate(url)) as Socket;
