import type { ExpoConfig } from 'expo/config';

const NAVY = '#0B224D';
const TEAL = '#3CB9B4';

const FACE_ID_USAGE =
  'Utilitza Face ID per accedir de forma segura al teu compte de Tavmir Sports.';
const CAMERA_USAGE = 'Permet a Tavmir Sports accedir a la càmera per pujar la foto del jugador/a.';

function setting(name: string) {
  return process.env[name]?.trim() || undefined;
}

/** An app built without a usable base URL could only fail on the phone, so the build fails instead. */
function checkBaseUrl(value: string | undefined) {
  if (value && /^https?:\/\/[^\s?#]+\/api\/v1$/.test(value) && URL.canParse(value)) return;
  throw new Error(
    `EXPO_PUBLIC_API_URL ${value ? `is malformed: "${value}"` : 'is not set'}. ` +
      'It must be an http(s) address that ends in /api/v1; see .env.example.',
  );
}

export default function appConfig(): ExpoConfig {
  checkBaseUrl(setting('EXPO_PUBLIC_API_URL'));
  const applicationId = setting('TAVMIR_APPLICATION_ID') ?? 'com.example.tavmirsports';
  const updatesUrl = setting('TAVMIR_UPDATES_URL');

  return {
    name: 'Tavmir Sports',
    slug: 'tavmir-sports',
    owner: setting('TAVMIR_PROJECT_OWNER'),
    version: '1.0.5',
    scheme: 'tavmir',
    orientation: 'portrait',
    userInterfaceStyle: 'dark',
    backgroundColor: NAVY,
    icon: './assets/icon.png',
    // An update reaches only the builds with its version. Raise it whenever native code changes.
    runtimeVersion: '0.0.1',
    updates: {
      enabled: updatesUrl !== undefined,
      url: updatesUrl,
      fallbackToCacheTimeout: 3000,
      requestHeaders: { 'expo-channel-name': 'production' },
    },
    android: {
      package: applicationId,
      // Google Play takes each number once: raise it for every upload.
      versionCode: 1,
      googleServicesFile: setting('TAVMIR_GOOGLE_SERVICES_FILE'),
      adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: NAVY },
      permissions: [
        'android.permission.CAMERA',
        'android.permission.USE_BIOMETRIC',
        'android.permission.USE_FINGERPRINT',
        'android.permission.RECORD_AUDIO',
        'android.permission.POST_NOTIFICATIONS',
      ],
      // The project template asks for it, but the app never draws over other apps.
      blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    },
    ios: {
      bundleIdentifier: applicationId,
      supportsTablet: true,
      config: { usesNonExemptEncryption: false },
    },
    web: { output: 'single', favicon: './assets/favicon.png', lang: 'ca', themeColor: NAVY },
    // Otherwise all that any two routes share goes into one file, which the first load waits for.
    experiments: { chunking: { mode: 'granular' } },
    plugins: [
      // The sitemap is a developers' page, which any link could open.
      ['expo-router', { sitemap: false, asyncRoutes: { web: true, default: false } }],
      [
        'expo-splash-screen',
        {
          image: './assets/splash.png',
          imageWidth: 300,
          resizeMode: 'contain',
          backgroundColor: NAVY,
        },
      ],
      [
        'expo-notifications',
        { icon: './assets/notification-icon.png', color: TEAL, defaultChannel: 'default' },
      ],
      ['expo-local-authentication', { faceIDPermission: FACE_ID_USAGE }],
      ['expo-secure-store', { faceIDPermission: FACE_ID_USAGE }],
      ['expo-image-picker', { cameraPermission: CAMERA_USAGE }],
      // The app is in Catalan, so it is not mirrored on a phone set to Arabic or Urdu.
      ['expo-localization', { supportsRTL: false }],
      '@react-native-community/datetimepicker',
      './plugins/withNewestLink.ts',
      './plugins/withHttpClient.ts',
      ...crashReporterPlugin(),
    ],
    extra: { eas: { projectId: setting('TAVMIR_PROJECT_ID') } },
  };
}

/** The plugin uploads source maps, which only makes sense with an account to upload them to. */
function crashReporterPlugin(): NonNullable<ExpoConfig['plugins']> {
  const organization = setting('SENTRY_ORG');
  const project = setting('SENTRY_PROJECT');
  return organization && project ? [['@sentry/react-native/expo', { organization, project }]] : [];
}
