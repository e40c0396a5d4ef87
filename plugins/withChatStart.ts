import { withMainApplication, type ConfigPlugin } from 'expo/config-plugins';
import { insertCode } from './insertCode';

const IMPORT = 'import com.intercom.reactnative.IntercomModule';

/**
 * Who comes back to an Android app that the system has ended gets the screen that they left. The chat has its own, which
 * is there before the script, and ends the app unless its library has been started. The script's start then does nothing.
 */
const withChatStart: ConfigPlugin<{ appId: string; apiKey: string }> = (config, { appId, apiKey }) =>
  withMainApplication(config, (file) => {
    const start = `    IntercomModule.initialize(this, "${apiKey}", "${appId}")`;
    insertCode(file, 'chat-start-import', IMPORT, 'after', /^import android\.app\.Application$/);
    return insertCode(file, 'chat-start', start, 'after', /super\.onCreate\(\)/);
  });

export default withChatStart;
