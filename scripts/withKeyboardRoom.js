/**
 * Writes Kotlin into the main activity that pads the content by the height of the keyboard, right
 * after the call to `super.onCreate`.
 */
const { withMainActivity } = require('expo/config-plugins');

const START = 'super.onCreate(null)\n';

/** Android draws apps behind its bars, and then no longer makes room for the keyboard. */
const ROOM = `
    // The content ends above the keyboard, as "adjustResize" promises.
    androidx.core.view.ViewCompat.setOnApplyWindowInsetsListener(findViewById(android.R.id.content)) { content, insets ->
      content.setPadding(0, 0, 0, insets.getInsets(androidx.core.view.WindowInsetsCompat.Type.ime()).bottom)
      insets
    }
`;

module.exports = config =>
  withMainActivity(config, file => {
    const { contents, path } = file.modResults;
    // `replace` would change nothing without a word if the call were written differently, so the
    // build stops here instead.
    if (!contents.includes(START)) throw new Error(`Nothing in ${path} makes room for the keyboard.`);
    file.modResults.contents = contents.replace(START, START + ROOM);
    return file;
  });
