/*
 * Turns the text of a content page into native text. The parser splits it into blocks of spans;
 * BlockView picks the layout for a block's kind, and Run the style of a span inside it.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Row, Text } from '@/ui';

import { type Block, parseMarkdownLite, type Span } from './parseMarkdownLite';

const HEADINGS = {
  1: { size: 22, weight: 800, style: { marginTop: 20 } },
  2: { size: 18, weight: 700, style: { marginTop: 22 } },
  3: { size: 15.5, weight: 700, style: { marginTop: 16 } },
} as const;

/** A page's body. The screen shows the title itself, so a leading one is left out. */
export function MarkdownLite({ content }: { content: string }) {
  // Parsing runs again only when the content changes, not on each render.
  const blocks = useMemo(() => parseMarkdownLite(content, { skipLeadingH1: true }), [content]);
  return (
    <View>
      {blocks.map((block, index) => (
        <BlockView key={index} block={block} />
      ))}
    </View>
  );
}

function BlockView({ block }: { block: Block }) {
  // The position can serve as the key, since spans hold no state and are not reordered on their
  // own.
  const runs = block.spans.map((span, index) => <Run key={index} {...span} />);

  if (block.kind === 'heading') {
    return (
      <Text variant="heading" role="heading" {...HEADINGS[block.level]}>
        {runs}
      </Text>
    );
  }
  if (block.kind === 'bullet') {
    return (
      <Row align="start" style={styles.bullet}>
        <Text size={15} weight={700} tone="accent" style={styles.prose}>
          ·
        </Text>
        <Text flex size={15} tone="secondary" style={styles.prose}>
          {runs}
        </Text>
      </Row>
    );
  }
  return (
    <Text size={15} tone="secondary" style={[styles.prose, styles.paragraph]}>
      {runs}
    </Text>
  );
}

function Run({ text, bold, italic }: Span) {
  if (bold) {
    return (
      <Text weight={700} tone="primary">
        {text}
      </Text>
    );
  }
  // A plain run is a bare string, which React Native accepts only within a Text, so runs must stay
  // inside one.
  return italic ? <Text italic>{text}</Text> : text;
}

const styles = StyleSheet.create({
  prose: { lineHeight: 23 },
  paragraph: { marginTop: 10 },
  bullet: { marginTop: 8 },
});
