import * as Updates from 'expo-updates';

/** Where the running bundle came from. Without the update service it is the built-in one. */
export function updateInfo(): { channel: string | null; isEmbedded: boolean } {
  return {
    channel: Updates.channel || null,
    isEmbedded: !Updates.isEnabled || Updates.isEmbeddedLaunch,
  };
}
