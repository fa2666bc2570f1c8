/*
 * Checks how device addresses give file names, and how data URLs and fetched blobs become files
 * with a type.
 */
import { expect, test } from 'vitest';
import { dataUrlToFile, fileNameFromUri, urlToFile } from './files';

test('a picked file is shown by its own name, other addresses by none', () => {
  // The lone `%` in `100%.pdf` is no valid escape: decoding must give the name back instead of
  // throwing.
  const cases: [uri: string | undefined, name: string][] = [
    ['file:///var/mobile/tmp/pan%20card.pdf?v=1', 'pan card.pdf'],
    ['file:///tmp/100%.pdf', '100%.pdf'],
    ['content://files/Document/salary slip.PDF?raw=1', 'salary slip.PDF'],
    ['https://files.example/pan.pdf', ''],
    [undefined, ''],
  ];
  for (const [uri, name] of cases) expect(fileNameFromUri(uri)).toBe(name);
});

test('a data URL becomes a file of its own type', async () => {
  const file = dataUrlToFile('data:image/jpeg;base64,aGVsbG8=', 'a.jpeg');
  expect([file.name, file.type, await file.text()]).toEqual(['a.jpeg', 'image/jpeg', 'hello']);
  expect(dataUrlToFile('data:;base64,', 'a.pdf', 'application/pdf').type).toBe('application/pdf');
});

test.each(['jpeg', 'jpg', 'JPG'])('a phone’s picture in the format %s is a JPEG', async format => {
  // This blob has no type, so `image/jpeg` can only come from `format`: "JPG" is lowercased, then
  // "jpg" becomes "jpeg".
  const photo = URL.createObjectURL(new Blob(['card']));
  for (const address of [photo, 'data:;base64,Y2FyZA==']) {
    const file = await urlToFile(address, `a.${format}`, format);
    expect([file.type, await file.text()]).toEqual(['image/jpeg', 'card']);
  }
});
