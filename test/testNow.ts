/** A Wednesday morning in the middle of the season. */
export const TEST_NOW = new Date('2026-11-18T10:00:00+01:00');
