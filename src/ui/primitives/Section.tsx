import type { ReactNode } from 'react';

import type { Space } from '../theme/metrics';
import { Eyebrow } from './Eyebrow';
import { Column, Row } from './layout';
import { Text } from './Text';

type SectionProps = {
  title: string;
  titleColor?: string;
  /** A small line under the title. */
  sub?: string;
  /** A link, a count or a small button at the end of the title's line. */
  action?: ReactNode;
  /** The space between the children. */
  gap?: Space;
  children?: ReactNode;
  testID?: string;
};

/** A block of a screen under its eyebrow. */
export function Section({
  title,
  titleColor,
  sub,
  action,
  gap = 'sm',
  children,
  testID,
}: SectionProps) {
  return (
    <Column testID={testID} gap={sub ? 'md' : 'sm'}>
      <Row padX="xs" gap="md">
        <Column flex gap="xxs">
          <Eyebrow role="heading" color={titleColor}>
            {title}
          </Eyebrow>
          {sub ? <Text variant="caption">{sub}</Text> : null}
        </Column>
        {action}
      </Row>
      <Column gap={gap}>{children}</Column>
    </Column>
  );
}
