import { componentTable, findComponent } from './componentTable';

/** The names of all components that pages may contain. */
const names = `
  AccountAddressesZone AccountOrdersZone AccountPaymentMethodsZone AccountZone
  CartProvider CartZone
  BaseDecrementCartItemQuantityTrigger DecrementCartItemQuantityTrigger
  BaseIncrementCartItemQuantityTrigger IncrementCartItemQuantityTrigger
  BaseRemoveCartItemTrigger RemoveCartItemTrigger
  CategoryZone CategoryZoneV2
  BaseContentModelZoneV2 ContentModelZone ContentModelZoneV2
  EndpointZone ErrorBoundaryComponent
  FormZone RadioButtonComponent RadioGroupComponent SerializableTextInput
  ResetFormValueTrigger SetFormTouchedTrigger SetFormUntouchedTrigger SetFormValueTrigger SubmitFormTrigger
  SerializableRepeater
  LocalDynamicDataZone PortalOutlet
  BaseProductGroupsZone ProductGroupsZone ProductListZone ProductZone ProductZoneV2
  AddToCartTrigger DecrementQuantityTrigger IncrementQuantityTrigger SelectOptionTrigger
  ProductIndexZone ProductIndexZoneV2 ProductIndexTrigger RefinementTrigger SortTriggerV2
  FilterTrigger NextPageTrigger PreviousPageTrigger RemoveFilterTrigger SortTrigger
  ReviewsZone ReviewsZoneV2 SubmitReviewTrigger
  BackTrigger LinkOpacityTrigger LinkTrigger PopTrigger RoutingZone
  RefinementSearchTrigger SearchZone SortSearchTrigger SubmitSearchTrigger
  AddToBagTrigger AnchorTrigger ExternalActionTrigger MessagingPermissionsTrigger
  ModalRejectTrigger ModalResolveTrigger ModalTrigger SelectProductOptionTrigger
  AnimatedFlatList FrameComponent RootComponent
  SerializableAccordion SerializableBackgroundImage SerializableDivider SerializableImage
  SerializableProgressBar SerializableReviewIndicator SerializableSafeAreaView SerializableScrollView
  SerializableText SerializableToggleButton SerializableVideoBlock SerializableView
  SerializableWebView WebViewCheckout
  TabContainer TabTrigger TabView TabZone
`
  .trim()
  .split(/\s+/);

test('each component that pages may contain is found, with and without a version', () => {
  for (const name of names) {
    const component = componentTable[name];
    expect([name, component]).toEqual([name, expect.any(Function)]);
    // "ProductZoneV2" on its own is a "ProductZone" of the second version.
    expect([name, findComponent(name)]).toEqual([name, componentTable[name.replace(/V2$/, '')]]);
    for (const version of ['V22', 'VNext']) expect(findComponent(name + version)).toBe(component);
  }
});
