import { use } from 'react';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { PIPDataContext } from '../PIPDataContext';
import { SearchIcon } from './SearchIcon';
import { type CollectionLinks, useCollectionLinks } from './useCollectionLinks';

type Props = CollectionLinks & {
  /** The title of what is on show just now, in place of the whole page's. */
  activeSection?: string;
  /** With these the page holds the menu. */
  showCollectionsMenu?: boolean;
  onCollectionsMenuClose?: () => void;
  onCollectionsMenuToggle?: () => void;
};

/** The top of a page of products: back, the title with the collections that it leads to, and the search. */
export function PIPTabBar({ activeSection, ...props }: Props) {
  const { pop } = useNavigator();
  const { pipFlatListRef, productIndex } = use(PIPDataContext);
  const scrollToTop = () => pipFlatListRef?.current?.scrollToOffset({ animated: true, offset: 0 });
  const items = useCollectionLinks(props, scrollToTop);
  return (
    <DropdownHeader
      dropdownAccessibilityLabel={i18n.string(keys.accessibility.collectionsMenu)}
      isDropdownExpanded={props.showCollectionsMenu}
      items={items}
      onBackPress={pop}
      onCloseDropdown={props.onCollectionsMenuClose}
      onTitlePress={scrollToTop}
      onToggleDropdown={props.onCollectionsMenuToggle}
      rightActionAccessibilityLabel={i18n.string(keys.accessibility.searchBtn)}
      rightActionIcon={<SearchIcon />}
      title={activeSection ?? cleanText(productIndex?.title ?? '')}
    />
  );
}
