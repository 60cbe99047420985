/*
 * Draws the centred heading that the registration steps share. The explanation comes in as
 * children, so a step can nest styled text in it, as CodeStep does with the address.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Column, Text } from '@/ui';

import { TavmirLogo } from '../frame/TavmirLogo';

type Props = { title: string; logoSize?: number; children: ReactNode };

/** The logo, the step's title and the sentence that explains it. */
export function AuthHeading({ title, logoSize = 96, children }: Props) {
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
 * Keeps a long explanation to a narrow column under the title.
 */
const styles = StyleSheet.create({
  intro: { maxWidth: 300 },
});
