/** Android has all its code at hand. */
export async function loadViewerPage(): Promise<string> {
  return require('./viewerPage').VIEWER_PAGE;
}
