const { withAndroidManifest } = require('expo/config-plugins');

/** Lets the app ask Android whether there is a dialler; unasked for, the answer is always no. */
module.exports = config =>
  withAndroidManifest(config, file => {
    const { manifest } = file.modResults;
    manifest.queries ??= [];
    manifest.queries.push({
      intent: [
        {
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': 'tel' } }],
        },
      ],
    });
    return file;
  });
