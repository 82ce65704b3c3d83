const fs = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'];
const DEVICE_DOMAINS = ['device_root', 'device_file', 'device_database', 'device_sharedpref'];

const exclusions = [...DOMAINS, ...DEVICE_DOMAINS]
  .map((domain) => `    <exclude domain="${domain}" path="."/>`)
  .join('\n');

const RULES = `<data-extraction-rules>
  <cloud-backup>
${exclusions}
  </cloud-backup>
  <device-transfer>
${exclusions}
  </device-transfer>
</data-extraction-rules>
`;

const ATTRIBUTES = {
  'android:allowBackup': 'false',
  // For transfers to another phone, Android 12 and later ignore `allowBackup` and read these rules.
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
 * Keeps Android from copying the app's data to another phone, or restoring it after a new installation. Some of it,
 * such as the marketing SDK's preferences, would turn a guest into a member.
 */
module.exports = (config) =>
  withAndroidManifest(withRules(config), (project) => {
    AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    // A package may set the opposite.
    const overrides = { 'tools:replace': Object.keys(ATTRIBUTES).join(',') };
    Object.assign(application.$, ATTRIBUTES, overrides);
    return project;
  });
