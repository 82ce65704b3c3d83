import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { images } from '@offered/framework/ui-kit/images/images';
import { SearchBar } from './SearchBar';

export default () => (
  <ComponentPreview name="SearchBar">
    <Bars />
  </ComponentPreview>
);

const noop = () => {};

const pin = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="#000" stroke-width="2">
      <path d="M12 22C7 16 5 13 5 9a7 7 0 0 1 14 0c0 4-2 7-7 13z"/><circle cx="12" cy="9" r="2"/>
    </svg>`,
  )}`,
};

function Bars() {
  const { mutedColor, textColor } = useBackground();
  const styleProps = {
    cancelTitleStyle: { color: textColor },
    containerStyle: { borderColor: textColor },
    inputProps: { placeholderTextColor: mutedColor },
    inputTextStyle: { color: textColor },
    locateIconStyle: { tintColor: textColor },
    rightBtnIconStyle: { height: 25, tintColor: textColor, width: 25 },
    searchIcon: images.search,
    searchIconStyle: { tintColor: textColor },
  };
  return (
    <>
      <Sample name="Nothing typed">
        <SearchBar placeholder="What are you looking for?" {...styleProps} />
        <SearchBar placeholder="キーワードを入力してください" showSearchIcon {...styleProps} />
      </Sample>
      <Sample name="A text that can be cleared">
        <SearchBar clearButtonMode="always" initialValue="Linen Shirt" showSearchIcon {...styleProps} />
        <SearchBar
          clearButtonMode="always"
          initialValue="A loose coat of boiled wool with a hood and two patch pockets"
          onSubmit={noop}
          rightBtnIcon={images.search}
          showRightBtnIcon
          {...styleProps}
        />
      </Sample>
      <Sample name="The cancel button, on either side">
        <SearchBar cancelButtonAlwaysVisible initialValue="Parka" showCancel {...styleProps} />
        <SearchBar
          cancelButtonAlwaysVisible
          cancelButtonWidth={90}
          cancelTitle="キャンセル"
          initialValue="コート"
          showCancel="left"
          {...styleProps}
        />
      </Sample>
      <Sample name="Stores nearby">
        <SearchBar locateIcon={pin} placeholder="City or ZIP code" showLocator {...styleProps} />
      </Sample>
    </>
  );
}
