import { portalComponents } from '@framework/engagement/portals';
import type { PlaceholderValues } from '@framework/engagement/service/TarvikService';
import { readStrings, readText } from '@framework/guards/readers';
import { type ComponentProps, createContext, useContext } from 'react';
import { View } from 'react-native';
import { bindComponent } from '../dql/binding/bindComponent';
import { ExpressionDataProvider } from '../dql/binding/context';
import { findShopForPages } from '../loader/shopForPages';
import { AnchorView } from './AnchorView';
import type { CommonProps } from './commonProps';
import { TriggerArea, useDoubleTapGuard } from './TriggerArea';

/** What the feed provides to a page in one of its posts. */
type PageFeed = {
  /** The values for placeholders in the feed's text. Some arrive after the page has rendered. */
  readonly dynamicData?: PlaceholderValues;
  /** Leaves the screen, unless it can't be left. */
  readonly goBack?: () => void;
  readonly openLink?: (url: string) => void;
};

export const PageFeedContext = createContext<PageFeed>({});

/** A link on a page. The feed opens its URL. */
type LinkProps = Omit<ComponentProps<typeof TriggerArea>, 'onPress'> & {
  href?: string;
  /** A link to a new tab does nothing, since the app has no such tabs. */
  openInNewTab?: boolean;
};

function BaseLinkTrigger({ href, openInNewTab, ...area }: LinkProps) {
  const { openLink } = useContext(PageFeedContext);
  const isNewPress = useDoubleTapGuard();
  const follow = () => {
    if (href && !openInNewTab && isNewPress()) openLink?.(href);
  };
  return <TriggerArea accessibilityRole="link" {...area} onPress={follow} />;
}

/** Opens a link like `LinkTrigger`, and is dimmed while pressed. */
const BaseLinkOpacityTrigger = (props: LinkProps) => <BaseLinkTrigger activeOpacity={0.2} {...props} />;

/** Leaves the screen that shows the page. */
function BaseBackTrigger(area: CommonProps) {
  const { goBack } = useContext(PageFeedContext);
  return <TriggerArea {...area} onPress={() => goBack?.()} />;
}

const TAGS = ['LocalDynamicDataZone'];

/**
 * Lets its children read the given keys of the feed's dynamic data, the values for placeholders in its text. For a key
 * without a value, or one that pages may not read, they get the key itself.
 */
function BaseLocalDynamicDataZone({
  children,
  localDynamicDataKeys = [],
  ...view
}: CommonProps & { localDynamicDataKeys?: readonly string[] }) {
  const { dynamicData: data = {} } = useContext(PageFeedContext);
  const isReadableByPages = findShopForPages()?.isReadableByPages ?? (() => true);
  const getValue = (key: string) => (Object.hasOwn(data, key) && isReadableByPages(key) ? data[key] : key);
  const value = Object.fromEntries(localDynamicDataKeys.map((key) => [key, getValue(key)]));
  return (
    <View {...view}>
      <ExpressionDataProvider tags={TAGS} value={value}>
        {children}
      </ExpressionDataProvider>
    </View>
  );
}

type PortalProps = Omit<CommonProps, 'children'> & {
  /** The name by which the app has registered the component. Data can't select one: expressions are ignored. */
  name?: string;
};

/** Shows a component of the app in a page. */
function BasePortalOutlet({ name = '', ...view }: PortalProps) {
  const Component = Object.hasOwn(portalComponents, name) ? portalComponents[name] : undefined;
  return <AnchorView {...view}>{Component && <Component />}</AnchorView>;
}

const linkBindings = { openInNewTab: 'boolean', href: 'text' } as const;

export const LinkTrigger = bindComponent(BaseLinkTrigger, linkBindings);
export const LinkOpacityTrigger = bindComponent(BaseLinkOpacityTrigger, linkBindings);
export const BackTrigger = bindComponent(BaseBackTrigger, {});
export const LocalDynamicDataZone = bindComponent(BaseLocalDynamicDataZone, {
  localDynamicDataKeys: readStrings,
});
export const PortalOutlet = bindComponent(BasePortalOutlet, { name: readText });
