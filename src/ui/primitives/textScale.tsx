import { createContext, use, type ReactNode } from 'react';
import { useWindowDimensions, type TextStyle } from 'react-native';

/** How far text may grow where its room cannot: bars, headers, calendar cells and tables. */
export const FIXED_ROOM_SCALE = 1.3;

const NARROW_WINDOW = 360;

const SystemScale = createContext(1);
const NarrowWindow = createContext(false);
const MaxScale = createContext(Infinity);

/** Follows the system's text and display size once for the whole app, so that no text has to listen itself. */
export function TextScaleProvider({ children }: { children: ReactNode }) {
  const { fontScale, width } = useWindowDimensions();
  return (
    <SystemScale value={fontScale}>
      <NarrowWindow value={width < NARROW_WINDOW}>{children}</NarrowWindow>
    </SystemScale>
  );
}

/** Whether the display size leaves less width than rows are laid out for. */
export function useIsNarrow(): boolean {
  return use(NarrowWindow);
}

/** The texts inside grow no further than `FIXED_ROOM_SCALE`. */
export function FixedRoom({ children }: { children: ReactNode }) {
  return <MaxScale value={FIXED_ROOM_SCALE}>{children}</MaxScale>;
}

/** How many times its normal size text is drawn here, for a box that has to grow with it. */
export function useTextScale(maxScale = Infinity): number {
  return Math.max(1, Math.min(use(SystemScale), use(MaxScale), maxScale));
}

/** The scale at which text is held here, when the system asks for more. */
export function useHeldScale(maxScale?: number): number | undefined {
  const scale = useTextScale(maxScale);
  return use(SystemScale) > scale ? scale : undefined;
}

/** Enlarged text gets more lines, so that it still shows what it does at the normal size. */
export function useLineLimit(lines: number | undefined, maxScale = Infinity) {
  const scale = useTextScale();
  const isRoomFixed = Math.min(use(MaxScale), maxScale) < Infinity;
  return lines && !isRoomFixed ? Math.ceil(lines * scale) : lines;
}

/**
 * The measures of a text held at `scale`, to be drawn without the system's scaling.
 * `maxFontSizeMultiplier` will not do: Android leaves a set line height at the full scale.
 */
export function scaledType({ fontSize, lineHeight, letterSpacing }: TextStyle, scale: number) {
  return {
    fontSize: fontSize && fontSize * scale,
    lineHeight: lineHeight && lineHeight * scale,
    letterSpacing: letterSpacing && letterSpacing * scale,
  };
}
