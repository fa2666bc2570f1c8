import { expect, giveFile, type Page } from '../app';
import { shown } from '../shown';

/** All the documents that a person has a place for; the last place is for others. */
export async function handIn(page: Page, count: number) {
  const places = shown(page).getByRole('button', { name: 'Upload Document' });
  for (let left = count; left > 1; left--) {
    await expect(places).toHaveCount(left);
    await giveFile(places.first(), { name: `${left}.png`, mimeType: 'image/png', buffer: Buffer.from('abc') });
  }
  await expect(places).toHaveCount(1);
}
