import type * as Phone from './index';

/** The phone's files, by their addresses. */
const mockFiles = new Map<string, string>();
/** Of the app, which gets another one with each update. */
let mockHome = 'file:///app/1';

jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  digestStringAsync: (_algorithm: unknown, text: string) => Promise.resolve(encodeURIComponent(text)),
}));
jest.mock('expo-file-system', () => {
  class Place {
    uri: string;
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get name() {
      return this.uri.slice(this.uri.lastIndexOf('/') + 1);
    }
    get extension() {
      return /\.\w+$/.exec(this.name)?.[0] ?? '';
    }
  }
  class File extends Place {
    get exists() {
      return mockFiles.has(this.uri);
    }
    delete = () => void mockFiles.delete(this.uri);
    async copy(target: File) {
      const content = mockFiles.get(this.uri);
      if (content === undefined) throw new Error('Not there');
      mockFiles.set(target.uri, content);
    }
    async move(target: File) {
      await this.copy(target);
      this.delete();
    }
  }
  class Directory extends Place {
    create = () => undefined;
    list = () => [...mockFiles.keys()].filter((uri) => uri.startsWith(`${this.uri}/`)).map((uri) => new File(uri));
  }
  return {
    File,
    Directory,
    Paths: {
      get document() {
        return { uri: `${mockHome}/Documents` };
      },
    },
  };
});

/** The phone's own, as a new start of the app gets it. */
const start = () => {
  jest.resetModules();
  return jest.requireActual<typeof Phone>('./index.ts').files;
};
const read = async (address: string) => mockFiles.get(await start().locate(address));

test('what was picked outlives an emptied cache and an update of the app, until nobody needs it', async () => {
  const [front, side] = ['file:///app/1/Caches/my%20front.jpg', 'file:///app/1/Caches/side.jpg'];
  mockFiles.set(front, 'front').set(side, 'side');
  await start().keepPicked([front, 'file:///app/1/Caches/unread.jpg', side]);
  expect(await start().locate(front)).toBe(front);

  mockFiles.delete(front);
  mockFiles.delete(side);
  const kept = new Map(mockFiles);
  mockFiles.clear();
  for (const [address, content] of kept) mockFiles.set(address.replace('/app/1', '/app/2'), content);
  mockHome = 'file:///app/2';
  // Some parts of the phone name the same file by its path.
  expect([await read(front), await read('/app/1/Caches/my front.jpg'), await read(side)]).toEqual([
    'front',
    'front',
    'side',
  ]);
  expect(await start().locate(front)).toMatch(/^file:\/\/\/app\/2\/.*\.jpg$/);

  await start().keepPicked([side]);
  await expect(start().locate(front)).rejects.toThrow('no longer on your phone');
  expect([...mockFiles.values()]).toEqual(['side']);
});
