/*
 * Builds the target named on the command line: the Android bundle, the browser build or the
 * Android project itself. The project is also checked after it is generated, and a failed check
 * ends the process with an error.
 */
import { readFileSync } from 'node:fs';

import { buildWithExpo, exportApp } from './expo';
import { run } from './run';
import { WEB_BUILD } from './webBuild';

const EXPECTED_PERMISSIONS = [
  'CAMERA',
  'POST_NOTIFICATIONS',
  'RECORD_AUDIO',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  // The libraries' own: the network, notifications, and pickers on Android 12 and older.
  'INTERNET',
  'VIBRATE',
  'READ_EXTERNAL_STORAGE',
  'WRITE_EXTERNAL_STORAGE',
];

/** Generates the Android project, and fails when a library slips a new permission or default into it. */
async function prebuild() {
  // Read as bytes before Expo runs, to be compared at the end with what the file has become.
  const manifestOfPackage = readFileSync('package.json');
  await buildWithExpo('the Android project', [
    'prebuild',
    '--platform',
    'android',
    '--no-install',
    '--clean',
  ]);
  const manifest = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8');
  // The group captures what follows '.permission.', so 'android.permission.CAMERA' yields CAMERA.
  // Tags marked "remove" are skipped, as they take a permission out of the merged manifest.
  const unexpected = [...manifest.matchAll(/<uses-permission [^>]*\.permission\.(\w+)"[^>]*>/g)]
    .filter(([tag, name = '']) => !tag.includes('"remove"') && !EXPECTED_PERMISSIONS.includes(name))
    .map(([, name]) => name);
  if (unexpected.length > 0) throw new Error(`Unexpected permissions: ${unexpected.join(', ')}`);
  if (!manifest.includes('android:supportsRtl="false"')) {
    throw new Error('The app would be mirrored on a phone set to a right-to-left language.');
  }
  if (!manifest.includes('expo-channel-name')) {
    throw new Error('The update service would have no updates for the app.');
  }
  if (!manifestOfPackage.equals(readFileSync('package.json'))) {
    throw new Error('expo prebuild changed package.json.');
  }
}

const TARGETS: Record<string, () => Promise<void>> = {
  android: () => exportApp('android', 'dist/android'),
  web: () => exportApp('web', WEB_BUILD),
  prebuild,
};

run(async () => {
  // A missing or unknown argument finds no target and leads to the error that lists the valid
  // ones.
  const build = TARGETS[process.argv[2] ?? ''];
  if (!build) throw new Error(`Name one of: ${Object.keys(TARGETS).join(', ')}.`);
  await build();
});
