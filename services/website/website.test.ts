import { localSettings } from '@config/local';
import { menus } from '@services/seed/menus';
import { sitePages } from './pages.data';

test("every page of the web site that the app or the shop's menus link to exists", () => {
  const links = JSON.stringify([localSettings(0), menus]).matchAll(/(?:pages\/|(?=blogs\/))([\w/-]+)/g);
  const handles = [...links].map(([, handle = '']) => handle);
  expect(handles).toEqual(expect.arrayContaining(['gift-cards', 'blogs/journal']));
  expect(handles.filter((handle) => !sitePages[handle])).toEqual([]);
});
