import { CodeGenerator, withMainApplication, type ConfigPlugin } from 'expo/config-plugins';

/**
 * Who comes back to an Android app that the system has ended gets the screen that they left. The chat has its own, which
 * is there before the script, and ends the app unless its library has been started. The script's start then does nothing.
 */
const withChatStart: ConfigPlugin<{ appId: string; apiKey: string }> = (config, { appId, apiKey }) =>
  withMainApplication(config, (file) => {
    const insert = (tag: string, newSrc: string, anchor: RegExp) => {
      const src = file.modResults.contents;
      const merged = CodeGenerator.mergeContents({ src, newSrc, anchor, offset: 1, tag, comment: '//' });
      file.modResults.contents = merged.contents;
    };
    const start = `    IntercomModule.initialize(this, "${apiKey}", "${appId}")`;
    insert('chat-start-import', 'import com.intercom.reactnative.IntercomModule', /^import android\.app\.Application$/);
    insert('chat-start', start, /super\.onCreate\(\)/);
    return file;
  });

export default withChatStart;
