import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';
import { insertCode } from './insertCode';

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
    insertCode(file, 'launch-intent-import', 'import android.content.Intent', 'before', /^import android\.os\.Build$/);
    insertCode(file, 'launch-intent-newest', NEWEST_INTENT, 'before', /override fun onCreate\(/);
    return insertCode(file, 'launch-intent-old', NO_OLD_INTENT, 'before', /super\.onCreate\(/);
  });

export default withLaunchIntent;
