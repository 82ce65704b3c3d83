const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const PLACES = ['root', 'file', 'database', 'sharedpref', 'external'];
const DEVICE_PLACES = ['device_root', 'device_file', 'device_database', 'device_sharedpref'];

const nothing = [...PLACES, ...DEVICE_PLACES]
  .map((place) => `    <exclude domain="${place}" path="."/>`)
  .join('\n');

const RULES = `<data-extraction-rules>
  <cloud-backup>
${nothing}
  </cloud-backup>
  <device-transfer>
${nothing}
  </device-transfer>
</data-extraction-rules>
`;

const ATTRIBUTES = {
  'android:allowBackup': 'false',
  // Android 12 and later always copy apps from phone to phone, and only read these rules.
  'android:dataExtractionRules': '@xml/data_extraction_rules',
};

const withRules = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = path.join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      fs.mkdirSync(folder, { recursive: true });
      fs.writeFileSync(path.join(folder, 'data_extraction_rules.xml'), RULES);
      return project;
    },
  ]);

/**
 * Keeps Android from copying the app's data to another phone, or restoring it after a new installation. A part of it,
 * such as the marketing SDK's preferences, would turn a guest into a member.
 */
module.exports = (config) =>
  withAndroidManifest(withRules(config), (project) => {
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // A package may set the opposite.
    const replaced = { 'tools:replace': Object.keys(ATTRIBUTES).join(',') };
    Object.assign(application.$, ATTRIBUTES, replaced);
    return project;
  });
