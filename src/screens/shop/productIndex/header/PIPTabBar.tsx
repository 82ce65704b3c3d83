import { use } from 'react';
import { Path, Svg, type SvgProps } from 'react-native-svg';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { logError } from '@/core/logging/console';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { encodeSegment } from '@/navigation/linking/pathText';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { SearchModal } from '@/screens/shop/search/SearchModal';
import { PIPDataContext } from '../PIPDataContext';

const SearchIcon = (props: SvgProps) => (
  <Svg fill="none" height={18} stroke="#333" strokeWidth={1.8} viewBox="0 0 18 18" width={18} {...props}>
    <Path d="M13 7a6 6 0 1 1-12 0 6 6 0 0 1 12 0Zm-2 4 6 6" />
  </Svg>
);

type Link = { handle: string; title: string };

type Props = {
  /** The menu below the title: the collection's subcollections, or related collections. */
  collections: readonly Link[];
  /** The title of the visible section. Replaces the page's own title. */
  activeSection?: string;
  /** With this and the next two props, the page controls whether the menu is open. */
  showCollectionsMenu?: boolean;
  onCollectionsMenuClose?: () => void;
  onCollectionsMenuToggle?: () => void;
};

/** The top of a product list: a back button, the title with a menu of collections, and the search. */
export function PIPTabBar({ activeSection, collections, ...props }: Props) {
  const { pop, push } = useNavigator();
  const { pipFlatListRef, productIndex } = use(PIPDataContext);
  const scrollToTop = () => pipFlatListRef?.current?.scrollToOffset({ animated: true, offset: 0 });
  const isCurrent = ({ handle }: Link) => handle === productIndex?.handle || handle === productIndex?.id;
  const current = collections.find(isCurrent);
  const otherCollections = collections.filter((collection) => collection !== current);
  const items = (current ? [current, ...otherCollections] : otherCollections).map((collection) => ({
    key: collection.handle,
    // Opens the other collection on top, so that this list keeps its scroll position.
    onPress: () =>
      collection === current ? scrollToTop() : push(`/shop/pindex/${encodeSegment(collection.handle)}`),
    title: cleanText(collection.title),
  }));
  return (
    <DropdownHeader
      dropdownAccessibilityLabel={items.length ? i18n.string(keys.accessibility.collectionsMenu) : undefined}
      isDropdownExpanded={props.showCollectionsMenu}
      items={items}
      onBackPress={pop}
      onCloseDropdown={props.onCollectionsMenuClose}
      onTitlePress={scrollToTop}
      onToggleDropdown={props.onCollectionsMenuToggle}
      rightActionAccessibilityLabel={i18n.string(keys.accessibility.searchBtn)}
      rightActionIcon={<SearchIcon />}
      rightActionOnPress={() => showModal(SearchModal).catch(logError)}
      title={activeSection ?? cleanText(productIndex?.title ?? '')}
    />
  );
}
