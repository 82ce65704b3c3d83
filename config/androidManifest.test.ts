/*
 * Checks the Android resources that the config plugins produce, without creating a project. Most
 * tests apply a single plugin to a minimal config and read the manifest or styles that result. The
 * test of permissions evaluates the app's whole config instead, because its outcome depends on
 * several plugins and on the blocked permissions together.
 */
import { execFileSync } from 'node:child_process';
import { compileModsAsync } from 'expo/config-plugins';

type ManifestElement = { $: Record<string, string> };
type Application = ManifestElement & {
  /**
   * The tests read only the first activity, so the type promises just that one.
   */
  activity: [ManifestElement & { property?: ManifestElement[] }];
  'activity-alias'?: ManifestElement[];
};

/** Returns the resources that `expo prebuild` writes into a new project with one of the plugins. */
async function makeProject(plugin: string) {
  // The plugin's path is resolved from this folder, and the module itself has to be the plugin
  // function.
  const config = require(plugin)({ name: 'Corla', slug: 'corla', android: { package: 'com.corla.app' } });
  // With `introspect`, the plugins' changes are collected in memory under `_internal.modResults`,
  // where the next lines read them, and no native files are written.
  const project = { projectRoot: __dirname, platforms: ['android' as const], introspect: true };
  const { _internal } = await compileModsAsync(config, project);
  return _internal?.modResults.android;
}

const makeApplication = async (plugin: string): Promise<Application> =>
  (await makeProject(plugin)).manifest.manifest.application[0];

test.each([
  ['font size', 'fontScale'],
  ['font weight', 'fontWeightAdjustment'],
  ['display size', 'density'],
  ['screen of a foldable', 'smallestScreenSize'],
  ['color mode', 'colorMode'],
  ['keyboard with arrow keys', 'navigation'],
  ['language', 'locale'],
])('the current screen stays open after a change of the %s', async (_change, name) => {
  const { activity } = await makeApplication('./withDeviceSupport');
  // The attribute is one text such as "locale|density". Splitting it compares whole names, and a
  // missing attribute fails the test too. Android restarts the activity for a change that is not
  // listed here.
  expect(activity[0].$['android:configChanges']?.split('|')).toContain(name);
});

test('a large screen does not rotate the app', async () => {
  const { activity } = await makeApplication('./withDeviceSupport');
  // Reads the first property only, so a plugin that puts another one before it would fail this
  // test.
  const [entry] = activity[0].property ?? [];
  expect(entry?.$['android:name']).toMatch(/ALLOW_RESTRICTED_RESIZABILITY$/);
});

test("the app's data is excluded from backups and transfers to another phone", async () => {
  const { $ } = await makeApplication('./withoutBackup');
  expect($).toMatchObject({
    'android:allowBackup': 'false',
    'android:dataExtractionRules': '@xml/data_extraction_rules',
  });
});

test("system controls have the app's colors", async () => {
  const { styles } = await makeProject('./withThemeColors');
  const theme = styles.resources.style.find(({ $ }: ManifestElement) => $.name === 'AppTheme');
  // An XML element is held as its attributes in `$` and its text in `_`. Other items of the theme
  // may stand beside this one.
  expect(theme.item).toContainEqual({ $: { name: 'colorAccent' }, _: '@color/colorPrimary' });
});

test('requests storage access only on old phones, and never the advertising id', () => {
  // Runs the Expo command in the working directory, so `app.config.js` is evaluated as for a
  // build. The call throws if the command fails.
  const config = execFileSync('npx', ['expo', 'config', '--type', 'introspect', '--json'], {
    encoding: 'utf8',
  });
  const { manifest } = JSON.parse(config)._internal.modResults.android.manifest;
  // Keyed by name, so that a permission can be looked up directly; of two entries with the same
  // name, the later would win.
  const permissions = Object.fromEntries(
    manifest['uses-permission'].map(({ $ }: ManifestElement) => [$['android:name'], $]),
  );
  const storage = permissions['android.permission.WRITE_EXTERNAL_STORAGE'];
  // The limit is inclusive: the permission is requested up to API level 28, and not from 29 on.
  expect(storage).toMatchObject({ 'android:maxSdkVersion': '28' });
  // A `remove` marker here would drop the permission on old phones as well.
  expect(storage).not.toHaveProperty('tools:node');
  // The entry has to be present with this marker, since the manifest merger then also drops the
  // permission where a library's manifest requests it. Merely leaving it out would not do that.
  expect(permissions['com.google.android.gms.permission.AD_ID']).toHaveProperty('tools:node', 'remove');
});

/** Never remove a name. If an image is removed, add its name to `REMOVED_ICONS` in `withAppIcons.js`. */
const RELEASED_ICONS = `
autumnxxiv autumnxxv autumnxxvi cityamsvi cityamsvii citybervi citybervii cityberviii citychivi
citychivii citychiviii citykyovi citykyovii citylavi citylavii citylaviii cityldnvi cityldnvii
cityldnviii citylisvi citylisvii citymanvi citymanvii citymiavi citymiavii citymiaviii citymilvi
citymilvii citymilviii citymtlvi citymtlvii citynyvi citynyvii citynyviii cityosavi cityosavii
cityparvi cityparvii cityparviii citytorvi citytorvii citytorviii citytyovi citytyovii citytyoviii
cityvanvi cityvanvii cityvanviii cityyokvi cityyokvii cityyokviii corlaboxlogoblack corladiscblack
corladiscwhite corlainitialblack corlainitialwhite corlaoutlineblack corlaoutlinewhite
corlapatternwhite corlawordmarkblack corlawordmarkwhite halloweenxxiv halloweenxxv halloweenxxvi
holidayxxiv holidayxxv housearches houseember houseindigo housestripes housesunrise housewaves
loyaltyemployee loyaltytieri loyaltytierii loyaltytieriii loyaltytieriv lunarxxiv lunarxxv lunarxxvi
nibbetcake nibbetcandy nibbetcherry nibbetcone nibbetcookie nibbetdonut nibbetmacaron nibbetpop
nibbetshake nibbetsundae nibbetswirl nibbetwaffle springxxiv springxxv springxxvi storecanalvi
storecanalvii storeharborvi storeharborvii storelanternvi storelanternvii storeterracevi
storeterracevii summerxxiv summerxxv summerxxvi winterxxiv winterxxv winterxxvi withbluehour
withglassorchard withhanamori withkumostudio withmossember withnightswim withpapercrane withquietmotor
withriverathletic withvelvetstatic
`;

test('every released icon keeps its launcher entry', async () => {
  const { 'activity-alias': entries = [] } = await makeApplication('./withAppIcons');
  // For example, ".icon.housewaves" becomes "housewaves". Both lists are sorted, so order doesn't
  // matter, but a missing, additional or repeated name fails. A new icon therefore has to be added
  // to the list above too.
  const names = entries.map(({ $ }) => $['android:name']?.replace('.icon.', ''));
  expect(names.sort()).toEqual(['Default', ...RELEASED_ICONS.trim().split(/\s+/)].sort());
});
