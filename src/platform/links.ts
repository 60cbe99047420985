import * as Linking from 'expo-linking';

import { untilForeground } from './appState';

/**
 * Hands an address to the system once the app is in the foreground; rejects when no app takes it.
 * Addresses from the server go through `openWebAddress`.
 */
export async function openUrl(url: string): Promise<void> {
  await untilForeground();
  await Linking.openURL(url);
}

/** The link that brings the user back to a route of the app, such as "checkout-retorn". */
export function deepLinkTo(path: string): string {
  return Linking.createURL(path);
}
