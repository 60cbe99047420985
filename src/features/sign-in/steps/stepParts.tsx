/*
 * Gathers small presentational pieces for a step: a heading, an error and a sentence with a link.
 * They hold no state, and take their texts and handlers from the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Column, Row, Text, TextLink } from '@/ui';

import { TavmirLogo } from '../frame/TavmirLogo';

type HeadingProps = { title: string; logoSize?: number; children: ReactNode };

/** The logo, the step's title and the sentence that explains it. */
export function StepHeading({ title, logoSize = 96, children }: HeadingProps) {
  return (
    <Column align="center">
      <TavmirLogo size={logoSize} />
      <Text variant="display" role="heading" align="center">
        {title}
      </Text>
      <Text tone="secondary" align="center" style={styles.intro}>
        {children}
      </Text>
    </Column>
  );
}

/**
 * The alert role lets a screen reader announce the error when it appears. Only a plain string is
 * accepted as its content.
 */
export function StepError({ children, testID }: { children: string; testID: string }) {
  return (
    <Text variant="small" tone="danger" align="center" role="alert" testID={testID}>
      {children}
    </Text>
  );
}

type PromptProps = { text: string; link: string; onPress: () => void; testID: string };

/** A sentence that ends in a link. */
export function LinkPrompt({ text, link, onPress, testID }: PromptProps) {
  return (
    <Row gap="xs" justify="center" wrap>
      <Text variant="small">{text}</Text>
      <TextLink testID={testID} onPress={onPress}>
        {link}
      </TextLink>
    </Row>
  );
}

/**
 * Limits the width of the explanation, so that a long sentence breaks into short centred lines.
 */
const styles = StyleSheet.create({
  intro: { maxWidth: 300 },
});
