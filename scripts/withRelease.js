const { AndroidConfig, withAndroidManifest, withAppBuildGradle } = require('expo/config-plugins');

const SIGNING = "apply from: '../../scripts/release.gradle'";

/**
 * Gives a release what phones and stores ask for: a higher version number than the last one's, the same key,
 * and only the permissions that it uses.
 */
module.exports = (config) => {
  config.android.versionCode = toVersionCode(config.version);
  const numbered = withAndroidManifest(config, (project) => {
    // Expo's template asks for it. A native module that needs it would add it again.
    AndroidConfig.Permissions.removePermissions(project.modResults, ['android.permission.VIBRATE']);
    return project;
  });
  return withAppBuildGradle(numbered, (project) => {
    const gradle = project.modResults;
    if (!gradle.contents.includes(SIGNING)) gradle.contents += `\n${SIGNING}\n`;
    return project;
  });
};

/** "1.11.3" is 11103. */
function toVersionCode(version) {
  const [, ...parts] = /^(\d+)\.(\d\d?)\.(\d\d?)$/.exec(version) ?? [];
  if (!parts.length) throw new Error(`No number follows from the version "${version}" of app.json`);
  const [major, minor, patch] = parts.map(Number);
  return major * 10_000 + minor * 100 + patch;
}
