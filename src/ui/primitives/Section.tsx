import type { ReactNode } from 'react';

import type { Space } from '../theme/metrics';
import { Eyebrow } from './Eyebrow';
import { Column, Row } from './layout';

type SectionProps = {
  title: string;
  titleColor?: string;
  /** A link, a count or a small button at the end of the title's line. */
  action?: ReactNode;
  /** The space between the children. */
  gap?: Space;
  children?: ReactNode;
  testID?: string;
};

/** A block of a screen under its eyebrow. */
export function Section({ title, titleColor, action, gap = 'sm', children, testID }: SectionProps) {
  return (
    <Column testID={testID}>
      <Row padX="xs">
        <Eyebrow role="heading" color={titleColor} flex>
          {title}
        </Eyebrow>
        {action}
      </Row>
      <Column gap={gap}>{children}</Column>
    </Column>
  );
}
