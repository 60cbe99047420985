import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Column, T } from '@/ui';

type ViewRowProps = { isMine: boolean; children: ReactNode; testID: string };

/** A row of a `ListCard`, tinted when it is the user's own team, match or child. */
export function ViewRow({ isMine, children, testID }: ViewRowProps) {
  return (
    <Column gap="xs" padX="lg" padY="md" testID={testID} style={isMine && styles.mine}>
      {children}
    </Column>
  );
}

const styles = StyleSheet.create({
  mine: { backgroundColor: T.tealSoft },
});
