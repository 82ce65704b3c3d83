import { BlockPage } from '@framework/engagement/blocks/previews/BlockPage';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';

const bold = { fontWeight: '600' };
const image = sampleImage();
const isJune = { path: 'firstName', value: 'June' };

const contents = {
  daysToGo: '{{days}} days to go',
  title: 'Your summer',
  subtitle: 'What to have, and what to see',
  caption: 'complete',
  fonts: { bold, semiBold: bold, italic: { fontStyle: 'italic' } },
  first: {
    title: 'Try on',
    items: [
      {
        identifier: 'linen',
        image,
        title: 'A linen shirt',
        subtitle: 'Soft from the first day on',
        link: '/shop',
      },
      { identifier: 'hat', image, title: 'A hat', urgency: 'Nearly gone', match: isJune, doneLink: '/id' },
    ],
  },
  second: {
    title: '予約する',
    items: [
      {
        identifier: 'fitting',
        image,
        title: 'A fitting with a stylist, an hour long, in the store that you like best',
        match: isJune,
        exploreLink: '/shop',
        exploreLabel: 'Another one',
      },
    ],
  },
  third: { title: 'Come by', items: [{ identifier: 'party', title: 'Summer party', link: '/discover' }] },
};

export default () => (
  <BlockPage
    blocks={{
      DashboardOrv: { private_type: 'DashboardOrv', contents },
      'DashboardOrv: empty, in the other colors': { private_type: 'DashboardOrv', styleType: 'quista' },
    }}
    name="Dashboard"
  />
);
