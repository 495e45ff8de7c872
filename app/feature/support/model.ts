import { device } from '@/platform/device';
import type { DeviceFacts } from '@/platform/deviceFacts/types';

/** What the user wrote, and what the support asks for every time. Its tools read the lines: they stay as they are. */
export const buildTicket = (note: string, facts: DeviceFacts): string => {
  const lines = [
    `Free memory: ${facts.freeStorage / 1_000_000} MB`,
    `id :${device.deviceId}`,
    `manufacturer :${facts.manufacturer}`,
    `model :${facts.model}`,
    `name :${facts.appName}`,
    `osName :${facts.osName}`,
    `osVersion :${device.osVersion}`,
    `screen height : ${facts.screen.height} width :${facts.screen.width}`,
  ];
  return `${note}\n\nDevice Information:\n\n${lines.map((line) => `${line}\n`).join('')}`;
};
