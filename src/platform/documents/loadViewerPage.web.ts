/** Only an opened document needs the page, so the browser's first load goes without it. */
export async function loadViewerPage(): Promise<string> {
  // The dev server's runtime reports a lazy module's first, expected miss as a fatal error.
  if (__DEV__) return require('./viewerPage').VIEWER_PAGE;
  return (await import('./viewerPage')).VIEWER_PAGE;
}
