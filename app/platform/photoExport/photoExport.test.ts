import type * as PhotoExport from './index';

const mockDeleted: string[] = [];
jest.mock('../os', () => ({ os: 'android' }));
jest.mock('expo-application', () => ({ applicationName: 'Harbour Gym' }));
jest.mock('expo-file-system', () => ({
  Directory: function Directory(mockUri: string) {
    return { exists: true, delete: () => void mockDeleted.push(mockUri) };
  },
}));

test('a sign-out deletes the folder named after the app, and none that people may have made', () => {
  // Not the one that stands in for it in all other tests.
  const { clearPhotoExports } = jest.requireActual<typeof PhotoExport>('./index.ts');
  clearPhotoExports();
  expect(mockDeleted.map(decodeURIComponent)).toEqual(['file:///storage/emulated/0/Download/Harbour Gym photos']);
});
