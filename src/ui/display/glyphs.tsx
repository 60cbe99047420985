/*
 * Makes ready-to-use icons, each tied to one icon name with its own default size and colour.
 * `glyph` runs once for each export as the module loads, so the components keep their identity
 * between renders.
 */
import { Icon, type IconName } from '../primitives/Icon';
import { T } from '../theme/palette';

type GlyphProps = { color?: string; size?: number };

/**
 * Defaults fill in only what a caller omits: `ChevR` with a size of 12 keeps its own colour.
 */
function glyph(name: IconName, defaultSize: number, defaultColor: string) {
  return function Glyph({ size = defaultSize, color = defaultColor }: GlyphProps) {
    return <Icon name={name} size={size} color={color} />;
  };
}

/** @public */
export const PinGlyph = glyph('map-pin', 13, T.tTertiary);
/** @public */
export const PersonGlyph = glyph('user', 13, T.tTertiary);
export const ChevR = glyph('chevron-right', 18, T.tTertiary);
/** Coloured to stand on a teal button. */
export const PlusGlyph = glyph('plus', 16, T.bg);
export const CheckGlyph = glyph('check', 14, T.teal);
/** @public */
export const XGlyph = glyph('x', 14, T.red);
export const CalendarGlyph = glyph('calendar', 14, T.teal);
export const SearchGlyph = glyph('search', 14, T.tTertiary);
export const EditGlyph = glyph('edit-2', 14, T.teal);
