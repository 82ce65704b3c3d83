import { withSearchHistory } from '@framework/storage/searchHistory';
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ResultRow } from './ResultRow';
import { SearchScreen, type SearchScreenProps } from './SearchScreen';

export default () => (
  <SafeAreaProvider>
    <KitPage name="SearchScreen">
      <Screens />
    </KitPage>
  </SafeAreaProvider>
);

const searches = [
  'linen shirt',
  'オーガニックコットン',
  'a loose coat of boiled wool with a hood and two pockets',
];
const toRecord = (title: string) => ({ title });
const found = ['Bandana', 'Linen Bandana Dress', 'Silk Scarf'].map(toRecord);

const log = () => {};

function Screens() {
  const { ink, line } = useBackground();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    withSearchHistory((_stored, save) => save(searches.map(toRecord))).then(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <>
      <Sample name="What was searched for before">
        <Screen />
      </Sample>
      <Sample name="What was found">
        <Screen results={found} />
      </Sample>
      <Sample name="What was typed stands out">
        <ResultRow
          itemStyle={{ borderColor: line }}
          itemTextStyle={{ color: ink }}
          onPress={log}
          title="Linen Bandana"
          typed="AN"
        />
      </Sample>
    </>
  );
}

function Screen(props: SearchScreenProps) {
  const { background, faint, ink, line } = useBackground();
  const border = { borderColor: line };
  return (
    <View style={[styles.window, border]}>
      <SearchScreen
        clearButtonStyle={{ color: faint }}
        itemStyle={border}
        itemTextStyle={{ color: ink }}
        recentTitleStyle={{ color: faint }}
        recentTitleWrap={border}
        searchBarContainerStyle={border}
        searchBarProps={{
          cancelTitleStyle: { color: ink },
          containerStyle: { borderColor: ink },
          inputProps: { placeholderTextColor: faint },
          inputTextStyle: { color: ink },
          placeholder: 'Search',
          searchIconStyle: { tintColor: ink },
          showCancel: true,
        }}
        searchBarShouldFocus={false}
        style={{ backgroundColor: background }}
        {...props}
      />
    </View>
  );
}

const styles = StyleSheet.create({ window: { borderWidth: 1, height: 320 } });
