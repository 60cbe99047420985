/** The design palette. Screens and components read it directly. */
export const T = {
  bg: '#0B1B3E',
  surface: '#142949',
  surface2: '#1B335A',
  surfaceMuted: '#0F2347',

  borderSubtle: 'rgba(255,255,255,0.08)',
  borderStrong: 'rgba(255,255,255,0.16)',
  borderTeal: 'rgba(60,185,180,0.35)',

  tPrimary: '#FFFFFF',
  tSecondary: 'rgba(255,255,255,0.66)',
  tTertiary: 'rgba(255,255,255,0.42)',
  tQuiet: 'rgba(255,255,255,0.30)',

  teal: '#3CB9B4',
  tealDeep: '#2A8E8A',
  tealSoft: 'rgba(60,185,180,0.14)',
  tealSoftStrong: 'rgba(60,185,180,0.22)',
  orange: '#FF8B1F',
  orangeSoft: 'rgba(255,139,31,0.16)',
  red: '#EF4444',
  redSoft: 'rgba(239,68,68,0.16)',
  gold: '#E8B33A',
  goldSoft: 'rgba(232,179,58,0.16)',
  goldDeep: '#B7861F',

  sProxima: '#4D87FE',
  sPresent: '#2DD4A8',
  sAbsent: '#EF4444',
  sJustificada: '#F5A524',
  sRecuperacio: '#C77DFF',
  sPendent: '#8A98BA',
  sFestiu: '#F472B6',
  sFestiuSoft: 'rgba(244,114,182,0.16)',
  sEntreno: '#A3E635',
  sEntrenoSoft: 'rgba(163,230,53,0.16)',
  sFestiuActiu: '#38BDF8',
  sClub: '#DCE3F0',
} as const;

/** Dims the screen behind a sheet or a dialog. */
export const BACKDROP_COLOR = 'rgba(4,10,26,0.62)';

/** What a text or an icon means, and the colour that says so. */
export const TONE_COLORS = {
  primary: T.tPrimary,
  secondary: T.tSecondary,
  tertiary: T.tTertiary,
  quiet: T.tQuiet,
  accent: T.teal,
  success: T.sPresent,
  warning: T.orange,
  danger: T.red,
  gold: T.gold,
  onAccent: T.bg,
} as const;

export type Tone = keyof typeof TONE_COLORS;

/** A "#RRGGBB" colour at the given opacity. Any other notation is returned as it is. */
export function withAlpha(color: string, alpha: number): string {
  if (!/^#[0-9a-f]{6}$/i.test(color)) return color;
  const channels = [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));
  return `rgba(${channels.join(',')},${alpha})`;
}
