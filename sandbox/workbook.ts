/*
 * Writes and reads spreadsheets without a library for them: an .xlsx file is a zip of XML parts.
 * `workbook` puts one sheet made from the rows into a fixed frame and zips it. `readRows` goes the
 * other way and picks the cells out with patterns, or splits the text when the upload isn't a zip.
 * On both sides a table is a list of rows of strings.
 */
import { strFromU8, strToU8, unzipSync, zipSync } from 'fflate';
import { plain } from './markup';

const office = 'http://schemas.openxmlformats.org';
const types = 'application/vnd.openxmlformats-officedocument.spreadsheetml';
/**
 * The id is always r1, and the sheet in `xl/workbook.xml` points to it by that name.
 */
const relation = (type: string, target: string) =>
  `<Relationships xmlns="${office}/package/2006/relationships"><Relationship Id="r1" Type="${office}/officeDocument/2006/relationships/${type}" Target="${target}"/></Relationships>`;

const frame = {
  '[Content_Types].xml': `<Types xmlns="${office}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${types}.sheet.main+xml"/><Override PartName="/xl/worksheets/sheet1.xml" ContentType="${types}.worksheet+xml"/></Types>`,
  '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
  'xl/_rels/workbook.xml.rels': relation('worksheet', 'worksheets/sheet1.xml'),
  'xl/workbook.xml': `<workbook xmlns="${office}/spreadsheetml/2006/main" xmlns:r="${office}/officeDocument/2006/relationships"><sheets><sheet name="Leads" sheetId="1" r:id="r1"/></sheets></workbook>`,
};

/**
 * The text stands in the cell itself, so the file needs no table of shared texts.
 */
const write = (cell: string) => `<c t="inlineStr"><is><t>${plain(cell)}</t></is></c>`;

/** A workbook with one sheet, as Base64: the form in which the servers send spreadsheets. */
export function workbook(rows: readonly (readonly string[])[]) {
  const data = rows.map(row => `<row>${row.map(write).join('')}</row>`).join('');
  const sheet = `<worksheet xmlns="${office}/spreadsheetml/2006/main"><sheetData>${data}</sheetData></worksheet>`;
  const files = Object.entries({ ...frame, 'xl/worksheets/sheet1.xml': sheet });
  return Buffer.from(zipSync(Object.fromEntries(files.map(([name, text]) => [name, strToU8(text)])))).toString(
    'base64',
  );
}

/**
 * Returns the first group of each match, or an empty text where that group took no part.
 */
const all = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found = '']) => found);

/**
 * A text with mixed formatting is split over several `t` elements, which are joined here.
 */
const textIn = (xml: string) =>
  all(xml, /<t[^>]*>([^<]*)/g)
    .join('')
    .replace(/&(amp|#38);/g, '&');

/** Some files are workbooks by their name alone. */
function partsOf(bytes: Uint8Array) {
  try {
    return unzipSync(bytes);
  } catch {
    return {};
  }
}

/** Excel keeps texts in a table of their own and leaves empty cells out. */
function readWorkbook(bytes: Uint8Array) {
  const files: Record<string, Uint8Array | undefined> = partsOf(bytes);
  // A part that isn't there reads as empty text, so a file that couldn't be unpacked ends as a
  // list without rows.
  const part = (name: string) => strFromU8(files[name] ?? new Uint8Array());
  // The order has to stay as it is, because cells refer to these texts by position.
  const texts = all(part('xl/sharedStrings.xml'), /<si>(.*?)<\/si>/gs).map(textIn);
  return all(part('xl/worksheets/sheet1.xml'), /<row[^>]*>(.*?)<\/row>/gs).map(row => {
    const cells: string[] = [];
    // The `[^/]` passes over cells that close themselves, such as `<c r="B1"/>`; otherwise one
    // would swallow the content of the next.
    for (const [, facts = '', content = ''] of row.matchAll(/<c( [^>]*[^/])?>(.*?)<\/c>/gs)) {
      const column = /r="([A-Z])\d/.exec(facts)?.[1];
      const value = /<v>([^<]*)/.exec(content)?.[1] ?? textIn(content);
      // C1 gives 67 - 65 = 2, the third place. A cell whose column isn't a single letter goes
      // after the last one.
      const at = column ? column.charCodeAt(0) - 'A'.charCodeAt(0) : cells.length;
      // With `t="s"` the value is a position in `texts`: 3 means the fourth text.
      cells[at] = facts.includes('t="s"') ? (texts[Number(value)] ?? '') : value;
    }
    // `Array.from` visits the gaps too, which `map` would skip. A row with only A1 and C1 becomes
    // three cells, the middle one empty.
    return Array.from(cells, cell => cell ?? '');
  });
}

/** The rows of an uploaded workbook, or of a text with commas. */
export async function readRows(file: File) {
  const bytes = new Uint8Array(await file.arrayBuffer());
  // Zip files begin with these two letters, so the content decides here and not the name or type
  // of the file.
  if (strFromU8(bytes.subarray(0, 2)) === 'PK') return readWorkbook(bytes);
  return strFromU8(bytes)
    .split(/\r?\n/)
    .filter(line => line.trim())
    .map(line => line.split(',').map(cell => cell.trim()));
}
