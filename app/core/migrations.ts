import type { Members } from './persistence';

/** Brings a slice from the version before into this one. */
type MigrationStep = (state: Members | undefined) => Promise<Members | undefined>;

/** A slice without an item of its own counts as older than every version. */
const NO_VERSION = -1;

/** Runs the steps between the stored version and the current one. A newer stored state is used as it is. */
export const createMigrate =
  (steps: Record<number, MigrationStep>) =>
  async (state: Members | undefined, currentVersion: number): Promise<Members | undefined> => {
    const inboundVersion = state?._persist?.version ?? NO_VERSION;
    const versions = Object.keys(steps)
      .map(Number)
      .filter((version) => version > inboundVersion && version <= currentVersion)
      .sort((a, b) => a - b);
    let result = state;
    for (const version of versions) result = await steps[version]?.(result);
    return result;
  };

const isRecord = (value: unknown): value is Members => typeof value === 'object' && value !== null;

/**
 * An earlier version of the app kept its whole state in a single item, one member per slice: a record or its JSON text.
 * The item is read only, and never removed; all slices that have none of their own share one reading of it.
 */
export function copyFromSingleItem(read: () => Promise<string | null>): (sliceKey: string) => MigrationStep {
  let reading: Promise<unknown> | undefined;
  const readOnce = async (): Promise<unknown> => JSON.parse((await read()) ?? 'null');
  return (sliceKey) => async (state) => {
    const root = await (reading ??= readOnce());
    const member = isRecord(root) ? root[sliceKey] : undefined;
    if (!member) return state;
    const slice: unknown = typeof member === 'string' ? JSON.parse(member) : member;
    return isRecord(slice) ? slice : state;
  };
}

/** Leaves nested members, given as "member.part", out of what is stored. */
export const createNestedBlackListTransform =
  (paths: string[]) =>
  (value: unknown, memberName: string): unknown => {
    const prefix = `${memberName}.`;
    const parts = paths.filter((path) => path.startsWith(prefix)).map((path) => path.slice(prefix.length));
    if (parts.length === 0 || !isRecord(value)) return value;
    return Object.fromEntries(Object.entries(value).filter(([name]) => !parts.includes(name)));
  };
