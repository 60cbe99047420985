import { Text, type TextProps } from './Text';

/** The small upper-case heading of a section. */
export function Eyebrow(props: Omit<TextProps, 'variant'>) {
  return <Text variant="eyebrow" {...props} />;
}
