import { Column, LoadingState, useTextScale } from '@/ui';

/** Keeps the room of the card to come, `height` points at the normal text size, so that nothing below it moves. */
export function NextSessionLoading({ height }: { height: number }) {
  const scale = useTextScale();
  return (
    <Column justify="center" style={{ minHeight: height * scale }} testID="next-session-loading">
      <LoadingState compact />
    </Column>
  );
}
