import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainActivity,
} from 'expo/config-plugins';

const IMPORTS = [
  'android.content.Intent',
  'expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener',
];

const KEEP_NEWEST_LINK = {
  tag: 'keep-newest-link',
  anchor: /^class MainActivity : ReactActivity\(\) \{$/,
  offset: 1,
  newSrc: `  // The JavaScript may still be loading. Once it runs, it asks the activity for its link.
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
    // While the app starts, the tap on a notification would otherwise be dropped.
    ExpoNotificationLifecycleListener().onNewIntent(intent)
  }
`,
};

const DROP_OLD_LINK = {
  tag: 'drop-old-link',
  anchor: /^ *super\.onCreate\(null\)$/,
  offset: 0,
  newSrc: `    // A restart brings back the link of an earlier start. A new one comes through onNewIntent.
    val isFromRecentApps = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) setIntent(Intent())`,
};

/**
 * While a parent pays in the browser, Android may end the app to free memory. The link back then
 * has to open the payment's page, and a later restart must not open it again.
 */
const withNewestLink: ConfigPlugin = (config) =>
  withMainActivity(config, (project) => {
    const file = project.modResults;
    file.contents = AndroidConfig.CodeMod.addImports(file.contents, IMPORTS, false);
    for (const code of [KEEP_NEWEST_LINK, DROP_OLD_LINK]) {
      // Throws when the project's template no longer holds the anchor.
      const merge = { ...code, src: file.contents, comment: '  //' };
      file.contents = CodeGenerator.mergeContents(merge).contents;
    }
    return project;
  });

export default withNewestLink;
