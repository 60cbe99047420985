import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Column, Row } from '../primitives/layout';
import { space } from '../theme/metrics';

/** The lines of a row and what stands at their end, which large text moves under them. */
export function RowBody({ children, end }: { children: ReactNode; end?: ReactNode }) {
  return (
    <Row flex reflow gap="md" style={styles.body}>
      <Column flex gap="xxs">
        {children}
      </Column>
      {end}
    </Row>
  );
}

const styles = StyleSheet.create({
  body: { rowGap: space.xs },
});
