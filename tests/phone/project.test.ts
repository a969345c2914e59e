/*
 * Generates a real Android project in a temporary folder and reads the files that a release
 * depends on: the Gradle build, the manifest and the backup rules. The folder gets the app's
 * configuration with a version of its own, so the working copy isn't touched and the expected
 * number stays the same.
 */
import { spawnSync } from 'node:child_process';
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expect, test } from '@playwright/test';
import app from '../../app.json';

/** Makes the Android project of a build, from `app.json` and its plugins. */
test('a release has its number and key, asks for nothing it does not use, and keeps the login', () => {
  const root = mkdtempSync(path.join(tmpdir(), 'project-'));
  try {
    for (const name of ['package.json', 'scripts'])
      cpSync(name, `${root}/${name}`, { recursive: true });
    // Links spare copying these large folders. The removal at the end deletes the links, not what
    // they point to.
    for (const name of ['node_modules', 'src']) symlinkSync(path.resolve(name), `${root}/${name}`);
    const expo = { ...app.expo, version: '2.3.14' };
    writeFileSync(`${root}/app.json`, JSON.stringify({ expo }));
    mkdirSync(`${root}/.expo`);

    // The first `--no-install` keeps npx from fetching a package, the second keeps prebuild from
    // installing dependencies.
    const command = ['--no-install', 'expo', 'prebuild', '-p', 'android', '--no-install'];
    const { status, stdout, stderr } = spawnSync('npx', command, {
      cwd: root,
      encoding: 'utf8',
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    });
    expect(status, stderr).toBe(0);
    // Prebuild can end with status 0 and still print warnings, so its output is searched too.
    expect(stdout + stderr).not.toMatch(/warn|»/i);

    const read = (file: string) => readFileSync(`${root}/android/app/${file}`, 'utf8');
    const gradle = read('build.gradle');
    // Two digits each for the minor and patch numbers: 2.3.14 gives 2 × 10000 + 3 × 100 + 14 =
    // 20314.
    expect(gradle).toMatch(/versionCode 20314\n\s*versionName "2.3.14"/);
    expect(gradle).toContain("apply from: '../../scripts/release.gradle'");

    const manifest = read('src/main/AndroidManifest.xml');
    // An entry marked `tools:node="remove"` takes a permission out of the merged manifest, so it
    // doesn't count as asked for.
    const asked = [
      ...manifest.matchAll(/<uses-permission android:name="android.permission.(\w+)"(.*)>/g),
    ]
      .filter(([, , more]) => !more?.includes('tools:node="remove"'))
      .map(([, name]) => name);
    expect(asked).toEqual([
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'INTERNET',
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
    ]);

    expect(manifest).toContain('<data android:scheme="alipays" android:host="*"/>');
    expect(manifest).toMatch(/<application [^>]*allowBackup="false"/);
    // The manifest names the rules file, so the name is followed instead of assumed. In the next
    // pattern the `s` flag lets the match run over several lines.
    const [, rules] = /dataExtractionRules="@xml\/(\w+)"/.exec(manifest) ?? [];
    const [transfer] =
      /<device-transfer>.*<\/device-transfer>/s.exec(read(`src/main/res/xml/${rules}.xml`)) ?? [];
    for (const domain of ['root', 'file', 'database', 'sharedpref'])
      expect(transfer).toContain(`<exclude domain="${domain}" path="."/>`);
  } finally {
    rmSync(root, { recursive: true, force: true });
  }
});
