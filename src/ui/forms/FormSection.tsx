/*
 * Sets form rows in a card under a title, with an optional note below that an empty `footer`
 * leaves out.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '../primitives/Card';
import { Section } from '../primitives/Section';
import { Text } from '../primitives/Text';
import { space } from '../theme/metrics';

type FormSectionProps = {
  title: string;
  children: ReactNode;
  /** A note under the card. */
  footer?: string;
};

/** A titled card of `Field`s. */
export function FormSection({ title, children, footer }: FormSectionProps) {
  // The card has no padding because each `Field` that is not inline brings its own, along with its
  // divider.
  return (
    <Section title={title}>
      <Card pad={0}>{children}</Card>
      {footer ? (
        <Text size={11.5} tone="tertiary" style={styles.footer}>
          {footer}
        </Text>
      ) : null}
    </Section>
  );
}

const styles = StyleSheet.create({
  footer: { paddingHorizontal: space.xs },
});
