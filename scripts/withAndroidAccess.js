const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** What Android gives an app only when its manifest asks for it. */
module.exports = config =>
  withAndroidManifest(config, file => {
    const { manifest } = file.modResults;
    // Whether there is a dialler; unasked for, the answer is always no.
    manifest.queries ??= [];
    manifest.queries.push({
      intent: [
        {
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': 'tel' } }],
        },
      ],
    });
    // Android 10 alone keeps apps from the downloads folder otherwise.
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults);
    application.$['android:requestLegacyExternalStorage'] = 'true';
    return file;
  });
