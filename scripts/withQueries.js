const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells an app only of those others whose schemes its manifest names. */
module.exports = (config, { schemes }) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const intents = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }];
    return project;
  });
