import { letFormsCarryLocalFiles } from './fileSystem';
import { connectReactNative } from './reactNative';

// Only the libraries are replaced: everything in src/platform runs as it does on Android.
jest.mock('expo-secure-store', () => require('./services').secureStore);
jest.mock('expo-notifications', () => require('./services').notifications);
jest.mock('expo-application', () => require('./services').application);
jest.mock('expo-local-authentication', () => require('./services').localAuthentication);
jest.mock('expo-localization', () => require('./services').localization);
jest.mock('expo-network', () => require('./services').network);
jest.mock('expo-updates', () => require('./services').updates);
jest.mock('expo-image-picker', () => require('./pickers').imagePicker);
jest.mock('expo-document-picker', () => require('./pickers').documentPicker);
jest.mock('@react-native-community/datetimepicker', () => require('./pickers').datePicker);
jest.mock('expo-file-system', () => ({ Directory: require('./fileSystem').Directory }));
jest.mock('expo-file-system/legacy', () => require('./fileSystem').fileSystem);
jest.mock('expo-image', () => require('./views'));
jest.mock('react-native-webview', () => require('./views'));

jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants');
  const { version, scheme, plugins } = require('../../app.config').default();
  // A build copies the settings of the router's plugin to where the router reads them.
  const [, router] = plugins.find(([name]: unknown[]) => name === 'expo-router');
  const expoConfig = { version, scheme, extra: { router } };
  return {
    ...actual,
    __esModule: true,
    default: { ...actual.default, executionEnvironment: 'bare', expoConfig },
  };
});

// Fonts count as loaded from the start, so that no icon redraws after a test has looked.
jest.mock('expo-font', () => ({
  ...jest.requireActual('expo-font'),
  isLoaded: () => true,
  useFonts: () => [true, null],
}));

// Metro turns the files of pdf.js into assets.
jest.mock('pdfjs-dist/legacy/build/pdf.min.mjs', () => 'pdf.mjs');
jest.mock('pdfjs-dist/legacy/build/pdf.worker.min.mjs', () => 'pdf.worker.mjs');
jest.mock('pdfjs-dist/wasm/jbig2.wasm', () => 'jbig2.wasm');
jest.mock('pdfjs-dist/wasm/openjpeg.wasm', () => 'openjpeg.wasm');
jest.mock('expo-asset', () => {
  const actual = jest.requireActual('expo-asset');
  actual.Asset.fromModule = (name: string) => ({
    downloadAsync: async () => require('./fileSystem').unpackAsset(name),
  });
  return actual;
});

connectReactNative();
letFormsCarryLocalFiles();

export { device, resetDevice } from './device';
