export type Span = { text: string; bold?: true; italic?: true };

export type Block =
  | { kind: 'heading'; level: 1 | 2 | 3; spans: Span[] }
  | { kind: 'bullet' | 'paragraph'; spans: Span[] };

const HEADING_LEVELS = [1, 2, 3] as const;
const HEADING_MARK = /^(#{1,3})\s+/;
const BULLET_MARK = /^[-*·]\s+/;
const EMPHASIS = /\*\*([^*]+)\*\*|\*([^*\n]+)\*/g;

/** Bold and italic runs, which do not nest. An asterisk without a partner stays in the text. */
export function parseInline(text: string): Span[] {
  const spans: Span[] = [];
  let position = 0;
  for (const { 0: run, 1: bold, 2: italic = '', index } of text.matchAll(EMPHASIS)) {
    if (index > position) spans.push({ text: text.slice(position, index) });
    spans.push(bold ? { text: bold, bold: true } : { text: italic, italic: true });
    position = index + run.length;
  }
  if (position < text.length || spans.length === 0) spans.push({ text: text.slice(position) });
  return spans;
}

/** The heading or bullet that a line opens with its very first character. */
function markedBlock(line: string): Block | null {
  const hashes = HEADING_MARK.exec(line)?.[1];
  const level = HEADING_LEVELS.find((count) => count === hashes?.length);
  if (level) return { kind: 'heading', level, spans: parseInline(line.replace(HEADING_MARK, '')) };
  if (!BULLET_MARK.test(line)) return null;
  return { kind: 'bullet', spans: parseInline(line.replace(BULLET_MARK, '')) };
}

/** Headings, bullets and paragraphs: all the Markdown that a content page may use. */
export function parseMarkdownLite(content: string, { skipLeadingH1 = false } = {}): Block[] {
  const blocks: Block[] = [];
  let pendingLines: string[] = [];

  function endParagraph() {
    if (pendingLines.length === 0) return;
    blocks.push({ kind: 'paragraph', spans: parseInline(pendingLines.join(' ')) });
    pendingLines = [];
  }

  for (const rawLine of content.split(/\r?\n/)) {
    const line = rawLine.trimEnd();
    const block = markedBlock(line);
    if (block || !line) endParagraph();
    else pendingLines.push(line.trimStart());
    if (block) blocks.push(block);
  }
  endParagraph();

  const [first] = blocks;
  return skipLeadingH1 && first?.kind === 'heading' && first.level === 1 ? blocks.slice(1) : blocks;
}
