/*
 * Writes a small PDF by hand: each page becomes a page object and a content stream, and a table of
 * byte offsets closes the file. Offsets and lengths are counted in characters, which works because
 * the text is finally written as Latin-1, one byte for each.
 */
import { Buffer } from 'node:buffer';

import type { StoredFile } from '../core/files';

/** Texts are Latin-1, which covers Catalan. */
type Page = { title: string; lines: string[] };

/**
 * Unescaped brackets or backslashes could end the string early or change it.
 */
function literal(text: string): string {
  return `(${text.replace(/[\\()]/g, '\\$&')})`;
}

/**
 * The `'` operator moves down 28 before it writes, so the first line sits at 710 - 28 = 682.
 */
function contentOf({ title, lines }: Page): string {
  const commands = [
    '0.06 0.45 0.43 rg 0 742 595 100 re f',
    `BT 1 g /F1 26 Tf 56 782 Td ${literal(title)} Tj ET`,
    'BT 0.15 g /F1 15 Tf 28 TL 56 710 Td',
    ...lines.map((line) => `${literal(line)} '`),
    'ET',
  ].join('\n');
  return `<< /Length ${commands.length} >>\nstream\n${commands}\nendstream`;
}

function encode(pages: Page[]): Uint8Array {
  // Objects 1 to 3 are the catalogue, the page tree and the font; each page then takes two.
  const pageObject = (index: number) => 4 + index * 2;
  const kids = pages.map((_page, index) => `${pageObject(index)} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 595 842] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, index) => [
      `<< /Type /Page /Parent 2 0 R /Contents ${pageObject(index) + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
      contentOf(page),
    ]),
  ];

  // One more than the objects, for the free entry 0.
  const size = objects.length + 1;
  let body = '%PDF-1.4\n';
  let xref = `xref\n0 ${size}\n0000000000 65535 f \n`;
  for (const [index, object] of objects.entries()) {
    // The offset must be taken before the object is appended.
    xref += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const trailer = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return Buffer.from(body + xref + trailer, 'latin1');
}

export function pdfFile(name: string, pages: Page[]): StoredFile {
  return { name, type: 'application/pdf', read: () => encode(pages) };
}
