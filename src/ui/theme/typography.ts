/** The five faces loaded at start-up. */
export const fonts = {
  regular: 'DMSans_400Regular',
  medium: 'DMSans_500Medium',
  bold: 'DMSans_700Bold',
  heading: 'Outfit_600SemiBold',
  headingBold: 'Outfit_700Bold',
} as const;

export type FontName = 'body' | 'heading';
export type FontWeight = 400 | 500 | 600 | 700 | 800;

/**
 * The face nearest to a weight. Weights are always drawn by choosing a face: Android answers
 * `fontWeight` on a loaded font by falling back to the system's.
 */
export function fontFace(font: FontName, weight: number): string {
  if (font === 'heading') return weight >= 700 ? fonts.headingBold : fonts.heading;
  if (weight >= 600) return fonts.bold;
  return weight >= 500 ? fonts.medium : fonts.regular;
}
