const NAMED: Partial<Record<string, string>> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };
const ENTITY = /&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi;
const LAST_CHARACTER = 0x10ffff;

/** Gives back the characters for which XML's own names and character numbers stand. Others stay as they are. */
export const decode = (text: string): string =>
  text.replace(ENTITY, (entity, hex?: string, decimal?: string, name = '') => {
    if (name) return NAMED[name] ?? entity;
    const code = hex ? parseInt(hex, 16) : Number(decimal);
    return code <= LAST_CHARACTER ? String.fromCodePoint(code) : entity;
  });
