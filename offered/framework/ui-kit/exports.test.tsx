import { Component } from 'react';
import * as kit from '.';
import * as components from './components';

/** The names that published pages may use, by the type of their values. */
const exportedNames = {
  function: `
    Accordion ActionBar AddToCart ApplePay Breadcrumbs Button CMSBanner CMSBannerCarousel CMSBannerStacked CartCount
    CartItem CartItemDetails CartItemGhost CategoryBox CategoryLine FilterList FilterListDrilldown FullWidth Grid
    ImageWithOverlay Loading LocationItem Modal ModalHalfScreen MoreText MultiCarousel NavArrow NestingButtons
    PageIndicator PayPalCheckoutButton Price ProductItem ProductItemBrand ProductItemButton ProductItemFavoriteButton
    ProductItemImage ProductItemPrice ProductItemPromos ProductItemReviews ProductItemSwatches ProductItemTitle
    ProductItemVariant ProductMetadata RadioButtonLine RefineActionBar ReviewIndicator ReviewItem ReviewsList
    ReviewsSummary SearchBar SearchModal SearchScreen SelectableList SelectableRow Selector SelectorList Shelf
    StatelessStepper Step StepIndicator Stepper Swatch Swatches TabbedContainer ToggleButton TooltipDisplay Total Totals
    TouchableDelay TouchableHighlightLink TouchableOpacityLink TouchableWithoutFeedbackLink VariantCartItem ZoomCarousel
    applyDefaults conditionalStyle darken extractContainerStyles extractFont extractHostStyles extractSandwichedStyles
    isGridItem lighten makeGridItem withCMSProvider`,
  object: `
    ButtonStyles CategoryBoxStyles CategoryLineStyles FormFKStyles FormStyles LocationItemStyles
    ModalHalfScreenPosition MoreTextStyles ProductItemStyles RecommendationDisplayTypes ReviewIndicatorStyles
    ReviewItemStyles ReviewsSummaryStyles SearchBarStyles SearchScreenStyles SelectorStyles StepperStyles SwatchesStyles
    border color grays images padding palette tr trKeys types weights`,
};

const listNames = (names: string) => names.trim().split(/\s+/).sort();

test.each(Object.entries(exportedNames))('exports exactly these values of type %s', (type, names) => {
  const exported = Object.entries(kit).filter(([, value]) => typeof value === type);
  expect(exported.map(([name]) => name).sort()).toEqual(listNames(names));
});

test('exports no value under two names', () => {
  const values = Object.values<unknown>(kit).filter((value) => typeof value !== 'string');
  expect(new Set(values).size).toBe(values.length);
});

test('all but four exported components are wrapped to ignore `null` props', () => {
  const rendered = listNames(exportedNames.function).filter((name) => /^[A-Z]/.test(name));
  expect(rendered.filter((name) => !(name in components))).toEqual([
    'ApplePay',
    'CMSBanner',
    'FullWidth',
    'TouchableDelay',
  ]);
});

test.each([[kit.CMSBanner], [kit.TouchableDelay]])('%p can be extended', (base) => {
  expect(base.prototype).toBeInstanceOf(Component);
});
