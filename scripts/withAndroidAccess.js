const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** What Android gives an app only when its manifest asks for it. */
module.exports = config =>
  withAndroidManifest(config, file => {
    const { manifest } = file.modResults;
    // Whether there is a dialler, and whether there is WeChat; unasked for, the answer is always no.
    manifest.queries ??= [{}];
    const [queries] = manifest.queries;
    (queries.intent ??= []).push({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': 'tel' } }],
    });
    (queries.package ??= []).push({ $: { 'android:name': 'com.tencent.mm' } });

    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults);
    // Android 10 alone keeps apps from the downloads folder otherwise.
    application.$['android:requestLegacyExternalStorage'] = 'true';
    // Pages that the academy links to, and pictures in them, are not all encrypted.
    application.$['android:usesCleartextTraffic'] = 'true';
    // Keeps the app upright on tablets too.
    (application.property ??= []).push({
      $: { 'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY', 'android:value': 'true' },
    });
    return file;
  });
