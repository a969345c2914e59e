const { withAndroidManifest } = require('expo/config-plugins');

/**
 * Names the link schemes of other apps in the manifest, as Android hides all other apps from this one. Some
 * schemes need a host, too.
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
