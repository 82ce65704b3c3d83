import { compileModsAsync } from 'expo/config-plugins';

type Part = { $: Record<string, string> };
type Application = { activity: [Part]; 'activity-alias'?: Part[] };

/** Gives what `expo prebuild` writes into a new project's manifest with one of the plugins. */
async function makeApplication(plugin: string): Promise<Application> {
  const config = require(plugin)({ name: 'Corla', slug: 'corla', android: { package: 'com.corla.app' } });
  const project = { projectRoot: __dirname, platforms: ['android' as const], introspect: true };
  const { _internal } = await compileModsAsync(config, project);
  return _internal?.modResults.android.manifest.manifest.application[0];
}

test.each([
  ['larger texts', 'fontScale'],
  ['bold text', 'fontWeightAdjustment'],
  ['another display size', 'density'],
  ["a foldable's other screen", 'smallestScreenSize'],
  ['other colours of that screen', 'colorMode'],
  ['a keyboard with arrow keys', 'navigation'],
])('the same screen stays with %s', async (_change, name) => {
  const { activity } = await makeApplication('./withAnyDevice');
  expect(activity[0].$['android:configChanges']?.split('|')).toContain(name);
});

/** Names are only ever added. That of a picture which is gone goes into `DROPPED` in `withAppIcons.js`. */
const RELEASED = `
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

test('each icon that was ever released keeps its entry on the home screen', async () => {
  const { 'activity-alias': entries = [] } = await makeApplication('./withAppIcons');
  const names = entries.map(({ $ }) => $['android:name']?.replace('.icon.', ''));
  expect(names.sort()).toEqual(['Default', ...RELEASED.trim().split(/\s+/)].sort());
});
