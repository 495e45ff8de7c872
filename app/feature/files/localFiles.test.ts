import { getLocationPathForDownload } from './localFiles';

test.each([
  ['report', 'application/pdf', 'report.pdf'],
  ['Report.PDF', 'application/pdf', 'Report.PDF'],
  ['front view.2', 'image/jpeg', 'front view.2.jpg'],
  ['../../../user/1/token', 'image/png', 'token.png'],
  ['..\\..', 'application/pdf', 'file.pdf'],
  ['form.xyz', 'application/x-own', 'form.xyz'],
])('%s of type %s is stored as %s', (name, type, stored) => {
  expect(getLocationPathForDownload(17, name, type)).toBe(`/documents/attachment/17/${stored}`);
});
