import { DropdownMenu } from '@/components/ui/DropdownHeader/DropdownMenu';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { IDScreenTitleBar } from '@/screens/id/IDScreenTitleBar';
import { ThemeProvider } from '@/theme/ThemeProvider';
import type { OfferCollections } from './useOfferCollections';

type Props = OfferCollections & {
  isMenuOpen: boolean;
  scrollToTitle: () => void;
  setMenuOpen: (isOpen: boolean) => void;
};

export const OFFER_BAR_HEIGHT = 42;

/** The title bar of a members' collection, with a menu of the offer's other collections. */
export function OfferBar({ hasImages, isMenuOpen, subcollections, title, ...props }: Props) {
  const { scrollToTitle, setMenuOpen } = props;
  const { open } = useNavigator();
  const hasMenu = subcollections.length > 0;

  const toggleMenu = () => {
    // The row of images expands above the products, at the top of the list.
    if (hasImages) scrollToTitle();
    setMenuOpen(!isMenuOpen);
  };
  const items = subcollections.map(({ id, isCurrent, menuTitle, path }) => ({
    key: id,
    title: menuTitle,
    onPress: () => {
      if (!isCurrent) open(path);
      scrollToTitle();
    },
  }));
  return (
    <ThemeProvider themeName="dark">
      <IDScreenTitleBar
        isMenuOpen={hasMenu ? isMenuOpen : undefined}
        onTitlePress={hasMenu ? toggleMenu : scrollToTitle}
        screenBack
        title={title}
      />
      {hasMenu && !hasImages && (
        <DropdownMenu isOpen={isMenuOpen} items={items} onClose={() => setMenuOpen(false)} />
      )}
    </ThemeProvider>
  );
}
