const SHEET_CLOSE_MS = 350;

/** Closes a sheet and lets it leave the screen before the next sheet or route opens. */
export function tancaSheetIDespres(close: () => void, then: () => void): void {
  close();
  setTimeout(then, SHEET_CLOSE_MS);
}
