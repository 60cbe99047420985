import { Text, type TextProps } from '../primitives/Text';

/** Says why a form was not accepted. A screen reader announces it as it appears. */
export function ErrorLine(props: Pick<TextProps, 'children' | 'align' | 'testID'>) {
  return (
    <Text
      variant="small"
      tone="danger"
      role="alert"
      accessibilityLiveRegion="assertive"
      {...props}
    />
  );
}
