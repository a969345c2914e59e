const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Android tells an app only of those others whose schemes its manifest names, with a host where they ask
 * for one.
 */
module.exports = (config, { schemes }) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const intents = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
    }));
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }];
    return project;
  });
