async function whenSignedIn(): Promise<void> {
  const { hasStoredSession, useAuthStore } = await import('@/store/auth.store');
  if ((await hasStoredSession()) || useAuthStore.getState().isAuthenticated) return;
  return new Promise((resolve) => {
    const stop = useAuthStore.subscribe(({ isAuthenticated }) => {
      if (!isAuthenticated) return;
      stop();
      resolve();
    });
  });
}

/**
 * "/" leads through a redirect and the signed-in layout to the home, and the router would ask for
 * each script only after drawing the one before. It asks again for any that fails here.
 */
export function preloadHome(): void {
  // The dev server's runtime would report each early import as a fatal error.
  if (__DEV__) return;
  // Every path begins at the root layout.
  import('@/app/_layout').catch(() => {});
  if (location.pathname !== '/') return;
  void Promise.allSettled([
    import('@/app/index'),
    whenSignedIn().then(() =>
      Promise.all([import('@/app/(app)/_layout'), import('@/app/(app)/index')]),
    ),
  ]);
}
