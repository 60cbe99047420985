import type { ReactNode } from 'react';

import type { Space } from '../theme/metrics';
import { Eyebrow } from './Eyebrow';
import { Column, Row } from './layout';
import { Text } from './Text';

type SectionTitleProps = {
  title: string;
  titleColor?: string;
  /** A small line under the title. */
  sub?: string;
  /** A link, a count or a small button at the end of the title's line. */
  action?: ReactNode;
};

type SectionProps = SectionTitleProps & {
  /** The space between the children. */
  gap?: Space;
  children?: ReactNode;
  testID?: string;
};

/** A block of a screen under its eyebrow. */
export function Section({ gap = 'sm', children, testID, ...title }: SectionProps) {
  return (
    <Column testID={testID} gap={title.sub ? 'md' : 'sm'}>
      <SectionTitle {...title} />
      <Column gap={gap}>{children}</Column>
    </Column>
  );
}

/** A `Section`'s title alone, for a list that draws the rows under it one by one. */
export function SectionTitle({ title, titleColor, sub, action }: SectionTitleProps) {
  return (
    <Row reflow padX="xs" gap="md">
      <Column flex gap="xxs">
        <Eyebrow role="heading" color={titleColor}>
          {title}
        </Eyebrow>
        {sub ? <Text variant="caption">{sub}</Text> : null}
      </Column>
      {action}
    </Row>
  );
}
