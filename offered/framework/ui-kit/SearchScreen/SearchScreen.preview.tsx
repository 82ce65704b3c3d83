import { withSearchHistory } from '@framework/storage/searchHistory';
import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ResultRow } from './ResultRow';
import { SearchScreen, type SearchScreenProps } from './SearchScreen';

export default () => (
  <SafeAreaProvider>
    <ComponentPreview name="SearchScreen">
      <Screens />
    </ComponentPreview>
  </SafeAreaProvider>
);

const searches = [
  'linen shirt',
  'オーガニックコットン',
  'a loose coat of boiled wool with a hood and two pockets',
];
const toRecord = (title: string) => ({ title });
const results = ['Bandana', 'Linen Bandana Dress', 'Silk Scarf'].map(toRecord);

const noop = () => {};

function Screens() {
  const { textColor, borderColor } = useBackground();
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    withSearchHistory((_stored, save) => save(searches.map(toRecord))).then(() => setReady(true));
  }, []);
  if (!isReady) return null;
  return (
    <>
      <Sample name="Recent searches">
        <Screen />
      </Sample>
      <Sample name="Results">
        <Screen results={results} />
      </Sample>
      <Sample name="The match is highlighted">
        <ResultRow
          itemStyle={{ borderColor }}
          itemTextStyle={{ color: textColor }}
          onPress={noop}
          title="Linen Bandana"
          query="AN"
        />
      </Sample>
    </>
  );
}

function Screen(props: SearchScreenProps) {
  const { background, mutedColor, textColor, borderColor } = useBackground();
  const border = { borderColor };
  return (
    <View style={[styles.window, border]}>
      <SearchScreen
        clearButtonStyle={{ color: mutedColor }}
        itemStyle={border}
        itemTextStyle={{ color: textColor }}
        recentTitleStyle={{ color: mutedColor }}
        recentTitleWrap={border}
        searchBarContainerStyle={border}
        searchBarProps={{
          cancelTitleStyle: { color: textColor },
          containerStyle: { borderColor: textColor },
          inputProps: { placeholderTextColor: mutedColor },
          inputTextStyle: { color: textColor },
          placeholder: 'Search',
          searchIconStyle: { tintColor: textColor },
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
