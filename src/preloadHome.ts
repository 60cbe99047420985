/** Android has all its screens at hand. */
export function preloadHome(): void {}
