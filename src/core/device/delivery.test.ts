/*
 * Checks what saveFileToDevice hands to a mocked Filesystem.
 */
import { expect, test, vi } from 'vitest';
import { saveFileToDevice } from './delivery';

/**
 * Vitest moves `vi.mock` above the imports, so the mock its factory uses must be hoisted as well.
 */
const writeFile = vi.hoisted(() => vi.fn(async () => ({ uri: 'file:///a' })));
vi.mock('@capacitor/filesystem', () => ({ Filesystem: { writeFile }, Directory: { Documents: 'DOCUMENTS' } }));

test('a file is written into its folder, whatever its name says', async () => {
  await saveFileToDevice('aGVsbG8=', '../..\\databases/x.jpg', 'Documents');
  expect(writeFile).toHaveBeenCalledWith({ path: '.._.._databases_x.jpg', data: 'aGVsbG8=', directory: 'DOCUMENTS' });
});
