/*
 * Shows the app's version in small, quiet, centred type, with a "v" before it.
 */
import { APP_VERSION } from '@/shell/appVersion';
import { Text } from '@/ui';

export function VersionLine() {
  return (
    <Text size={11} tone="quiet" align="center">
      {`v${APP_VERSION}`}
    </Text>
  );
}
