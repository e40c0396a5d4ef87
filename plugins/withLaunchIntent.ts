import { CodeGenerator, withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const NEWEST_INTENT = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

const NO_OLD_INTENT = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) {
      intent = Intent(Intent.ACTION_MAIN).addCategory(Intent.CATEGORY_LAUNCHER)
    }`;

/**
 * The app's script and its packages read a link or a tapped push off the intent of the screen. Android keeps the first
 * one for good: who comes back to a screen that the system had ended would follow an old link once more, and a new one
 * would be lost, as it comes before the script listens.
 */
const withLaunchIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (file) => {
    const insert = (tag: string, newSrc: string, anchor: RegExp) => {
      const src = file.modResults.contents;
      const merged = CodeGenerator.mergeContents({ src, newSrc, anchor, offset: 0, tag, comment: '//' });
      file.modResults.contents = merged.contents;
    };
    insert('launch-intent-import', 'import android.content.Intent', /^import android\.os\.Build$/);
    insert('launch-intent-newest', NEWEST_INTENT, /override fun onCreate\(/);
    insert('launch-intent-old', NO_OLD_INTENT, /super\.onCreate\(/);
    return file;
  });

export default withLaunchIntent;
