const fs = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// pdf.js runs in a web view, so it ships as files and not as part of the bundle. Metro tells an
// asset by its extension, hence the renamed copies, which are made here and are not in git.
const PDF_FILES = [
  'pdfjs-dist/legacy/build/pdf.min.mjs',
  'pdfjs-dist/legacy/build/pdf.worker.min.mjs',
  'pdfjs-dist/wasm/jbig2.wasm',
  'pdfjs-dist/wasm/openjpeg.wasm',
];
const PDF_EXTENSION = 'pdfjs';

function copyAsAsset(moduleName) {
  const name = path.parse(moduleName).name.replaceAll('.', '_');
  const copy = path.join(__dirname, 'assets', 'generated', `${name}.${PDF_EXTENSION}`);
  const content = fs.readFileSync(require.resolve(moduleName));
  if (!fs.existsSync(copy) || !content.equals(fs.readFileSync(copy))) {
    fs.mkdirSync(path.dirname(copy), { recursive: true });
    fs.writeFileSync(copy, content);
  }
  return copy;
}

const pdfAssets = new Map(PDF_FILES.map((moduleName) => [moduleName, copyAsAsset(moduleName)]));

// zod's index of error messages in every language; the English ones it imports by themselves.
function isZodLocales({ originModulePath }, moduleName) {
  return (
    /[\\/]node_modules[\\/]zod[\\/]/.test(originModulePath) &&
    /\/locales\/index\.c?js$/.test(moduleName)
  );
}

// axios turns to `fetch` only where there is no `XMLHttpRequest`, and every browser has one.
function isAxiosFetchAdapter({ originModulePath }, moduleName) {
  return (
    /[\\/]axios[\\/]lib[\\/]adapters[\\/]adapters\.js$/.test(originModulePath) &&
    moduleName === './fetch.js'
  );
}

// The router requires react-native-web whole, and with it components that it never draws. The app
// imports each component by its own path, so it still gets any of these that it asks for.
const UNUSED_BY_ROUTER = new RegExp(
  '^\\./exports/(Button|CheckBox|Clipboard|ImageBackground|LayoutAnimation|Picker|ProgressBar|SectionList|Share|Switch|Touchable\\w*|Vibration|YellowBox)$',
);

function isUnusedComponent({ originModulePath }, moduleName) {
  if (/[\\/]react-native-web[\\/]dist[\\/]index\.js$/.test(originModulePath)) {
    return UNUSED_BY_ROUTER.test(moduleName);
  }
  return (
    /[\\/]react-native-web[\\/].*[\\/]Animated\.js$/.test(originModulePath) &&
    moduleName === './components/AnimatedSectionList'
  );
}

// The page that lists the routes, which `app.config.ts` turns off, and a search field for headers,
// which no screen has.
function isUnusedView({ originModulePath }, moduleName) {
  return (
    /[\\/]expo-router[\\/]/.test(originModulePath) &&
    /\/(views\/Sitemap|HeaderSearchBar)$/.test(moduleName)
  );
}

config.resolver.assetExts.push(PDF_EXTENSION);
config.resolver.resolveRequest = (context, moduleName, platform) => {
  if (isZodLocales(context, moduleName)) return { type: 'empty' };
  if (platform === 'web' && isAxiosFetchAdapter(context, moduleName)) return { type: 'empty' };
  if (platform === 'web' && !context.dev) {
    if (isUnusedComponent(context, moduleName) || isUnusedView(context, moduleName)) {
      return { type: 'empty' };
    }
  }
  return context.resolveRequest(context, pdfAssets.get(moduleName) ?? moduleName, platform);
};

module.exports = config;
