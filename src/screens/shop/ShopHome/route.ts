import { keys } from '@/i18n/i18n';
import { titled } from '@/navigation/home/stackOptions';
import { definePlaceholder } from '@/screens/placeholders/definePlaceholder';

export default definePlaceholder({
  options: titled(() => keys.screenTitles.menu),
  title: 'Shop',
  line: 'The shop’s departments and menus.',
  links: {
    Department: '/shop/category/women',
    Collection: '/shop/pindex/new-arrivals',
    Brands: '/shop/brands',
    Search: '/shop/query?keyword=linen',
  },
});
