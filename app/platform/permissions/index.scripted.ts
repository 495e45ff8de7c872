import type { PermissionKind, Permissions, PermissionStatus } from './types';

/** How each permission stands, and what the user says when asked. Tests set both; the rest is authorized. */
export const granted = {
  now: {} as { [Kind in PermissionKind]?: PermissionStatus },
  whenAsked: {} as { [Kind in PermissionKind]?: PermissionStatus },
};

export const permissions: Permissions = {
  check: (kind) => Promise.resolve(granted.now[kind] ?? 'authorized'),
  ask(kind) {
    const status = granted.whenAsked[kind] ?? 'authorized';
    granted.now[kind] = status;
    return Promise.resolve(status);
  },
};
