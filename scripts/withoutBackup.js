/**
 * Excludes the listed storage domains from cloud backup and from device transfer by an XML
 * resource, and points the manifest's application element at it. The manifest change and the
 * file's writing are separate steps, and NAME is what joins them: as reference in one, as file
 * name in the other.
 */
const { mkdirSync, writeFileSync } = require('node:fs');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const NAME = 'data_extraction_rules';
const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'];
const DEVICE_DOMAINS = ['device_root', 'device_file', 'device_database', 'device_sharedpref'];

/**
 * Nine lines, one for each domain, with the path "." for the whole of it. Both sections get the
 * same list, since each has rules of its own.
 */
const nothing = [...DOMAINS, ...DEVICE_DOMAINS]
  .map((domain) => `    <exclude domain="${domain}" path="."/>`)
  .join('\n');
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${nothing}
  </cloud-backup>
  <device-transfer>
${nothing}
  </device-transfer>
</data-extraction-rules>
`;

/**
 * Keeps logins on their phone. Since Android 12 `allowBackup` alone doesn't: apps are copied to a new phone
 * unless rules exclude them.
 */
module.exports = (config) => {
  config.android.allowBackup = false;
  const named = withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:dataExtractionRules'] = `@xml/${NAME}`;
    return project;
  });
  return withDangerousMod(named, [
    'android',
    (project) => {
      const folder = `${project.modRequest.platformProjectRoot}/app/src/main/res/xml`;
      // writeFileSync creates no folders, so this one has to exist first.
      mkdirSync(folder, { recursive: true });
      writeFileSync(`${folder}/${NAME}.xml`, RULES);
      return project;
    },
  ]);
};
