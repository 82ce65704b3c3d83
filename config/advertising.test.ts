/*
 * Checks that `firebase.json` switches off what the analytics package would otherwise collect for
 * advertising. The test recomputes the package's Android manifest flags from its installed build
 * script, so that it also fails if an update renames a flag. Its paths are relative, so it has to
 * run in the project's root.
 */
import { readFileSync } from 'node:fs';

const ANALYTICS = 'node_modules/@react-native-firebase/analytics/android';

/** Returns the package's manifest entries, with the values that its build reads from `firebase.json`. */
function readManifestFlags(): Record<string, boolean> {
  const { 'react-native': overrides } = JSON.parse(readFileSync('firebase.json', 'utf8'));
  const script = readFileSync(`${ANALYTICS}/build.gradle`, 'utf8');
  const manifest = readFileSync(`${ANALYTICS}/src/main/AndroidManifest.xml`, 'utf8');
  const isOn = (placeholder: string) => {
    // The manifest names a placeholder, the build script maps it to a variable, and the variable
    // is set to 'false' after a check of one `firebase.json` key.
    const [, variable] = new RegExp(`${placeholder}: (\\w+)`).exec(script) ?? [];
    const [, flag = ''] =
      new RegExp(`'(\\w+)', true\\) == false\\) {\\s+${variable} = 'false'`).exec(script) ?? [];
    // Only an explicit `false` turns an entry off; a key that is absent counts as on.
    return overrides[flag] !== false;
  };
  const entries = manifest.matchAll(/android:name="(\w+)" android:value="\${(\w+)}"/g);
  return Object.fromEntries([...entries].map(([, name, placeholder = '']) => [name, isOn(placeholder)]));
}

test("analytics share no data with advertisers, and don't report native windows as screens", () => {
  expect(readManifestFlags()).toMatchObject({
    google_analytics_adid_collection_enabled: false,
    google_analytics_automatic_screen_reporting_enabled: false,
    google_analytics_default_allow_ad_personalization_signals: false,
    google_analytics_default_allow_ad_storage: false,
    google_analytics_default_allow_ad_user_data: false,
    google_analytics_default_allow_analytics_storage: true,
  });
});
