/*
 * Builds a one-sheet workbook without a library, as a set of XML parts packed into a ZIP archive.
 * `xlsxFile` makes the parts at once, so later changes to the rows have no effect, and each `read`
 * packs them again. The parts refer to one another by path and by the id `rId1`, so a renamed part
 * must change in the content types and the relationships as well.
 */
import { Buffer } from 'node:buffer';
import { crc32 } from 'node:zlib';

import type { StoredFile } from '../core/files';

const SCHEMAS = 'http://schemas.openxmlformats.org';
const SPREADSHEET = 'application/vnd.openxmlformats-officedocument.spreadsheetml';
/**
 * Month 1 times 32 plus day 1 makes 33. A fixed day lets the same rows give the same bytes.
 */
const FIRST_ZIP_DAY = 0x21;

function littleEndian(...numbers: [bytes: number, value: number][]): Buffer {
  return Buffer.concat(
    numbers.map(([bytes, value]) => {
      const buffer = Buffer.alloc(bytes);
      // Throws if the value doesn't fit, and takes at most 6 bytes.
      buffer.writeUIntLE(value, 0, bytes);
      return buffer;
    }),
  );
}

/** An archive with its entries stored uncompressed. */
function zip(entries: Record<string, string>): Buffer {
  const files: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;

  for (const [path, text] of Object.entries(entries)) {
    // Converted first because the format counts sizes in bytes, and accented letters take more
    // than one in UTF-8.
    const [name, content] = [Buffer.from(path), Buffer.from(text)];
    // These fields stand alike in the entry's own header and in the directory, so they are built
    // once.
    const header = Buffer.concat([
      littleEndian([2, 20], [6, 0], [2, FIRST_ZIP_DAY], [4, crc32(content)]),
      littleEndian([4, content.length], [4, content.length], [2, name.length], [2, 0]),
    ]);
    const file = Buffer.concat([littleEndian([4, 0x04034b50]), header, name, content]);
    // Tells a reader where the entry starts, so `offset` may grow only after this.
    const place = littleEndian([6, 0], [4, 0], [4, offset]);
    directory.push(Buffer.concat([littleEndian([4, 0x02014b50], [2, 20]), header, place, name]));
    files.push(file);
    offset += file.length;
  }
  const index = Buffer.concat(directory);
  const counts = littleEndian([4, 0x06054b50], [4, 0], [2, files.length], [2, files.length]);
  // After the last entry, `offset` is where the directory begins.
  const bounds = littleEndian([4, index.length], [4, offset], [2, 0]);
  return Buffer.concat([...files, index, counts, bounds]);
}

function relationship(type: string, target: string): string {
  const link = `<Relationship Id="rId1" Type="${SCHEMAS}/officeDocument/2006/relationships/${type}" Target="${target}"/>`;
  return `<Relationships xmlns="${SCHEMAS}/package/2006/relationships">${link}</Relationships>`;
}

/**
 * The ampersand goes first; otherwise the one in `&lt;` would be escaped again.
 */
function cell(text: string): string {
  return `<c t="inlineStr"><is><t>${text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</t></is></c>`;
}

/** A workbook of one sheet of texts. */
export function xlsxFile(name: string, rows: string[][]): StoredFile {
  const namespace = `xmlns="${SCHEMAS}/spreadsheetml/2006/main"`;
  const cells = rows.map((row) => `<row>${row.map(cell).join('')}</row>`).join('');
  const entries = {
    '[Content_Types].xml': [
      `<Types xmlns="${SCHEMAS}/package/2006/content-types">`,
      '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>',
      `<Override PartName="/xl/workbook.xml" ContentType="${SPREADSHEET}.sheet.main+xml"/>`,
      `<Override PartName="/xl/sheet.xml" ContentType="${SPREADSHEET}.worksheet+xml"/>`,
      '</Types>',
    ].join(''),
    '_rels/.rels': relationship('officeDocument', 'xl/workbook.xml'),
    'xl/_rels/workbook.xml.rels': relationship('worksheet', 'sheet.xml'),
    'xl/workbook.xml': [
      `<workbook ${namespace} xmlns:r="${SCHEMAS}/officeDocument/2006/relationships">`,
      '<sheets><sheet name="Dades" sheetId="1" r:id="rId1"/></sheets></workbook>',
    ].join(''),
    'xl/sheet.xml': `<worksheet ${namespace}><sheetData>${cells}</sheetData></worksheet>`,
  };
  return { name, type: `${SPREADSHEET}.sheet`, read: () => zip(entries) };
}
