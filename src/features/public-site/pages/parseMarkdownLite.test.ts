/*
 * Pins down the small Markdown that content pages use: first the blocks of a text, then the spans
 * within a line.
 */
import { parseInline, parseMarkdownLite } from './parseMarkdownLite';

/**
 * A heading of level 2 reads "h2: Dos", and bars mark where one span ends and the next begins. A
 * first heading of level 1 is absent here, since the parser is told to skip it.
 */
function outline(content: string): string[] {
  return parseMarkdownLite(content, { skipLeadingH1: true }).map((block) => {
    const kind = block.kind === 'heading' ? `h${block.level}` : block.kind;
    return `${kind}: ${block.spans.map(({ text }) => text).join('|')}`;
  });
}

test.each([
  ['\n# Títol\r\n\r\nText\r\n', ['paragraph: Text']],
  ['## Dos\n# U\n###\u00a0Tres', ['h2: Dos', 'h1: U', 'h3: Tres']],
  ['#junt\n#### quatre\n  # sagnat\n# ', ['paragraph: #junt #### quatre # sagnat #']],
  [
    'abans\n- a\n* b\n·\tc\ndesprés',
    ['paragraph: abans', 'bullet: a', 'bullet: b', 'bullet: c', 'paragraph: després'],
  ],
  ['-junt\n+ més\n1. u\n  - sagnat', ['paragraph: -junt + més 1. u - sagnat']],
  ['en **dues\nlínies** i\n   \nprou', ['paragraph: en |dues línies| i', 'paragraph: prou']],
  ['', []],
])('%j has the blocks %j', (content, blocks) => {
  expect(outline(content)).toEqual(blocks);
});

// In "***a***" the inner pairs make the bold run, and the outermost asterisks stay as text.
test.each([
  ['**a** b *c*', [{ text: 'a', bold: true }, { text: ' b ' }, { text: 'c', italic: true }]],
  ['***a***', [{ text: '*' }, { text: 'a', bold: true }, { text: '*' }]],
  ['**obert', [{ text: '**obert' }]],
  ['', [{ text: '' }]],
])('%j has the spans %j', (text, spans) => {
  expect(parseInline(text)).toEqual(spans);
});
