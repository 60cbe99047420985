/*
 * Builds the lint configuration that enforces the app's import order, alongside general rules on
 * code quality. Two ordered lists drive it: a name's position in LAYERS or FEATURES decides which
 * imports its files may make. Helpers turn each name into a list of bans, and restrict wraps that
 * list as an override for the name's folder. Moving a name in either list therefore changes what
 * is allowed without touching any pattern.
 */
import { defineConfig, type OxlintOverride } from 'oxlint';

/** Top to bottom. A layer imports only from the layers after it. */
const LAYERS = [
  'app',
  'features',
  'shell',
  'store',
  'queries',
  'ui',
  'lib',
  'api-client',
  'i18n',
  'platform',
];

/** A feature imports only from the features before it, and only through their index. */
const FEATURES = [
  'sign-in',
  'enrolment',
  'account',
  'family-sessions',
  'activities-admin',
  'media',
  'home',
  'player-file',
  'coaching',
  'people-admin',
  'operations-admin',
  'club',
  'league',
  'public-site',
];

/**
 * One entry for the patterns of no-restricted-imports. With importNames only those names are
 * banned and the rest of the module stays usable; allowTypeImports lets type-only imports through.
 */
type Ban = { regex: string; message: string; importNames?: string[]; allowTypeImports?: boolean };

/**
 * The first pattern is anchored at both ends and allows a subpath, so 'expo' and 'expo/config'
 * match while 'expo-router' does not. From react-native only the listed names are banned, which
 * leaves its components free.
 */
const DEVICE_BANS: Ban[] = [
  {
    regex:
      '^(expo|expo-(application|asset|constants|document-picker|file-system|image|image-picker|linking|local-authentication|localization|network|notifications|secure-store|updates)|@sentry/[^/]+|@react-native-community/[^/]+|react-native-webview)(/.*)?$',
    message: 'Only src/platform imports device libraries.',
  },
  {
    regex: '^react-native$',
    importNames: ['Platform', 'Linking', 'Share', 'AppState', 'Alert', 'BackHandler'],
    message: 'Only src/platform talks to the device or asks which platform it is on.',
  },
];

const OUTSIDE_BAN: Ban = { regex: '(^|/)demo-server/|^@test/', message: 'The app stands alone.' };

const REDIRECT_BAN: Ban = {
  regex: '^expo-router$',
  importNames: ['Redirect'],
  message: "Use the one in '@/shell/back', which going back skips.",
};

const WRITE_BAN: Ban = {
  regex: '^@tanstack/react-query$',
  importNames: ['useMutation'],
  message: 'Every write goes through useAlertingMutation.',
};

/**
 * The closing slash is what spares the entry itself: for 'ui', '@/ui' passes and '@/ui/Button'
 * fails.
 */
function entryBan(layer: string): Ban {
  return { regex: `^@/${layer}/`, message: `Import from '@/${layer}'.` };
}

/**
 * The layer must be in LAYERS: for an unknown name indexOf gives -1, and the slice would then hold
 * every layer but the last.
 */
function layerBans(layer: string): Ban[] {
  // For 'lib', at index 6, this holds 'app' to 'ui', so its files may still import 'api-client',
  // 'i18n' and 'platform'. For 'app' it is empty.
  const above = LAYERS.slice(0, LAYERS.indexOf(layer));
  return [
    OUTSIDE_BAN,
    WRITE_BAN,
    REDIRECT_BAN,
    ...(layer === 'platform' ? [] : DEVICE_BANS),
    ...['ui', 'api-client'].filter((entry) => entry !== layer).map(entryBan),
    ...above.map((name) => ({
      regex: `^(@/|(\\.\\./)+)${name}(/|$)`,
      message: `${layer} lies below ${name} and cannot import from it.`,
    })),
  ];
}

function featureBans(feature: string): Ban[] {
  const others = FEATURES.filter((name) => name !== feature).join('|');
  // The slice starts at the feature itself, so its own index is banned to it too. For 'account'
  // only 'sign-in' and 'enrolment' stay open.
  const notEarlier = FEATURES.slice(FEATURES.indexOf(feature)).join('|');
  return [
    entryBan('shell/back'),
    { regex: `^@/features/(${notEarlier})$`, message: 'Import only from earlier features.' },
    {
      regex: `^@/features/[^/]+/|^(\\.\\./){2,}(${others})(/|$)`,
      message: "Reach another feature through its index, and this one's files by relative path.",
    },
  ];
}

/**
 * When several overrides match a file, the later one's options for a rule replace the earlier ones
 * and are not merged. That is why a feature's list repeats the bans of the 'features' layer.
 */
function restrict(files: string[], patterns: Ban[]): OxlintOverride {
  return { files, rules: { 'no-restricted-imports': ['error', { patterns }] } };
}

/**
 * The order of the overrides matters: features come after layers, and the one for tests comes
 * after both, so that it can switch the import rule off.
 */
export default defineConfig({
  plugins: ['eslint', 'typescript', 'react', 'import', 'jest', 'oxc', 'unicorn'],
  categories: { correctness: 'error' },
  rules: {
    eqeqeq: ['error', 'always', { null: 'ignore' }],
    'import/no-cycle': 'error',
    'import/no-duplicates': 'error',
    'jest/expect-expect': [
      'error',
      { assertFunctionNames: ['expect', 'expect*', '*.sees', '*.seesNo', '*.isAt'] },
    ],
    'no-restricted-properties': [
      'error',
      {
        property: 'invalidateQueries',
        message: 'Use invalidateKeys: it lets a load under way land.',
      },
    ],
    'react/exhaustive-deps': 'error',
    'react/rules-of-hooks': 'error',
    'typescript/ban-ts-comment': 'error',
    'typescript/consistent-type-imports': ['error', { disallowTypeAnnotations: false }],
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'error',
  },
  overrides: [
    ...LAYERS.map((layer) => restrict([`src/${layer}/**`], layerBans(layer))),
    ...FEATURES.map((feature) =>
      restrict([`src/features/${feature}/**`], [...layerBans('features'), ...featureBans(feature)]),
    ),
    restrict(
      ['demo-server/**'],
      [
        {
          regex: '^@/|(^|/)src/',
          allowTypeImports: true,
          message: 'The demo back end takes only types from the app.',
        },
      ],
    ),
    {
      files: ['**/*.test.*'],
      rules: { 'no-restricted-imports': 'off', 'no-restricted-properties': 'off' },
    },
    // Playwright hands a fixture its value through a callback named `use`.
    { files: ['e2e/**'], rules: { 'react/rules-of-hooks': 'off', 'no-empty-pattern': 'off' } },
  ],
});
