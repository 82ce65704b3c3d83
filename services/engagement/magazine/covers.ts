import { bilingual } from '../bilingual';
import type { Post } from '../post';
import { button, image, story, text } from './blocks';
import { fullScreenCard } from './fullScreenCard';
import { product, scene, screen, video } from './images';
import { eveningCovers } from './storePosts';

/* The feed's full-screen posts, with which the app opens. */

const linen = bilingual('Linen, from the first warm day', '最初の暖かい日から、リネン');
const footwear = bilingual('Four pairs, and where they go', '四足と、その行き先');
const tide = bilingual('Low tide, loose knit', '引き潮と、ゆるいニット');
const clay = bilingual('Clay, moss, tobacco', 'クレイ、モス、タバコ');
const lanterns = bilingual('Lantern Lane after dark', '夜のランタン・レーン');
const rain = bilingual('Let it rain', '雨でいい');
const bus = bilingual('For the last bus home', '終バスの服');
const table = bilingual('Set for two, or ten', 'ふたりでも、十人でも');
const denim = bilingual('Give it a year', '一年、はいてみる');
const runner = bilingual('The Wadden runs', 'ワッデン、走る');

const cover = (id: string, title: Post['title'], content: Post['content']): Post => ({
  id,
  title,
  tags: ['visible'],
  content,
});

export const covers: readonly Post[] = [
  cover(
    'linen-first-warm-day',
    linen,
    fullScreenCard({
      media: screen('the-linen-edit', 3),
      eyebrow: bilingual('THE LINEN EDIT', 'リネン・エディット'),
      title: linen,
      text: bilingual(
        'Washed twice, so it is soft before you are up.',
        '二度洗い。あなたが起きる前から、やわらかい。',
      ),
      button: bilingual('Read the story', 'ストーリーを読む'),
      story: story(
        scene('the-linen-edit', 2),
        linen,
        text(
          bilingual(
            'Linen is the only cloth that improves by being ignored. Leave it on a chair overnight and it looks better than the shirt you ironed.',
            'リネンは、放っておくほど良くなる布です。椅子に一晩かけておけば、アイロンをかけたシャツよりいい顔になります。',
          ),
        ),
        image(product('glen-camp-shirt-sky', 'detail'), 1.25),
        text(
          bilingual(
            'Ours is woven from long fibres, then washed twice. The collar stays where you put it; the rest does as it likes.',
            '長い繊維で織り、二度洗います。襟は置いた場所にとどまり、あとは気ままに。',
          ),
        ),
        button(bilingual('Shop the linen edit', 'リネンを見る'), '/shop/pindex/the-linen-edit'),
      ),
    }),
  ),
  cover(
    'wadden-in-motion',
    runner,
    fullScreenCard({
      media: video('wadden-shore'),
      isVideo: true,
      eyebrow: bilingual('FILM', 'フィルム'),
      title: runner,
      text: bilingual('Made for wet sand. Fine on pavements.', '濡れた砂のために。舗道でも、もちろん。'),
      button: bilingual('See the pair', 'この一足を見る'),
      path: '/shop/PDP/wadden-runner-pine',
    }),
  ),
  cover(
    'four-pairs',
    footwear,
    fullScreenCard({
      media: screen('featured-footwear', 27),
      eyebrow: bilingual('FOOTWEAR', 'フットウェア'),
      title: footwear,
      text: bilingual('The court, the office, the long way round.', 'コートへ、オフィスへ、遠回りの道へ。'),
      button: bilingual('Find yours', '選ぶ'),
      path: '/shop/pindex/featured-footwear',
    }),
  ),
  cover(
    'low-tide',
    tide,
    fullScreenCard({
      media: screen('look-low-tide', 36),
      eyebrow: bilingual('LOOK', 'ルック'),
      title: tide,
      text: bilingual(
        'A cardigan for when the wind turns at four.',
        '四時に風が変わる、その時のカーディガン。',
      ),
      button: bilingual('See the whole look', 'ルックを見る'),
      path: '/shop/PDP/look-low-tide',
    }),
  ),
  cover(
    'clay-moss-tobacco',
    clay,
    fullScreenCard({
      media: screen('earth-tones', 9),
      eyebrow: bilingual('COLOUR', 'カラー'),
      title: clay,
      text: bilingual('Three colours that have never had an argument.', 'けんかをしたことのない三色。'),
      button: bilingual('Read the story', 'ストーリーを読む'),
      story: story(
        scene('earth-tones', 3),
        clay,
        text(
          bilingual(
            'Wear two of them and it is an outfit. Wear all three and people ask where you found it.',
            '二色なら装い。三色なら「どこで買ったの」と聞かれます。',
          ),
        ),
        image(scene('earth-tones', 5)),
        text(
          bilingual(
            'Start with tobacco at the feet. Clay goes nearest the face, where it warms everybody. Moss is for whatever is left.',
            '足もとはタバコから。クレイは顔の近くに置くと、誰の肌もあたたかく見えます。残りはモスに。',
          ),
        ),
        button(bilingual('Shop earth tones', 'アースカラーを見る'), '/shop/pindex/earth-tones'),
      ),
    }),
  ),
  cover(
    'lantern-lane',
    lanterns,
    fullScreenCard({
      media: video('lantern-lane'),
      isVideo: true,
      eyebrow: bilingual('IN OUR STORES', '店舗から'),
      title: lanterns,
      text: bilingual(
        'Every first Thursday we stay open until the lanterns go out.',
        '毎月第一木曜は、灯りが消えるまで営業します。',
      ),
      button: bilingual('Find a store', '店舗を探す'),
      path: '/corla-webview/locations',
    }),
  ),
  ...eveningCovers,
  cover(
    'let-it-rain',
    rain,
    fullScreenCard({
      media: screen('rain-ready', 13),
      eyebrow: bilingual('OUTERWEAR', 'アウター'),
      title: rain,
      text: bilingual(
        'Taped seams, deep hoods, no umbrella to forget.',
        '縫い目は防水、フードは深く。忘れる傘もありません。',
      ),
      button: bilingual('Get the coat', 'コートを見る'),
      path: '/shop/pindex/rain-ready',
    }),
  ),
  cover(
    'last-bus-home',
    bus,
    fullScreenCard({
      media: screen('look-night-bus', 28),
      eyebrow: bilingual('LOOK', 'ルック'),
      title: bus,
      text: bilingual('Warm at the stop, fine at the party.', 'バス停で暖かく、パーティーでもさまになる。'),
      button: bilingual('See the whole look', 'ルックを見る'),
      path: '/shop/PDP/look-night-bus',
    }),
  ),
  cover(
    'give-it-a-year',
    denim,
    fullScreenCard({
      media: screen('denim', 18),
      eyebrow: bilingual('DENIM', 'デニム'),
      title: denim,
      text: bilingual(
        'Raw indigo keeps a diary. This is how to write in it.',
        '生デニムは日記をつけます。その書き方を。',
      ),
      button: bilingual('Read the story', 'ストーリーを読む'),
      story: story(
        scene('denim', 1),
        denim,
        text(
          bilingual(
            'Month one they are stiff, and you regret it. Month three they know how you sit. After a year nobody else could wear them.',
            '一か月目は固くて、後悔します。三か月目には座り方を覚えます。一年たてば、もう誰にもはけません。',
          ),
        ),
        image(product('moor-straight-jean-indigo', 'detail'), 1.25),
        text(
          bilingual(
            'Wash them when they ask for it: inside out, cold, and hung by the hem.',
            '洗うのは、必要になったら。裏返して、水で、裾を上に干します。',
          ),
        ),
        button(bilingual('Shop denim', 'デニムを見る'), '/shop/pindex/denim'),
      ),
    }),
  ),
  cover(
    'set-for-two',
    table,
    fullScreenCard({
      media: screen('tableware', 35),
      eyebrow: bilingual('HOME', 'ホーム'),
      title: table,
      text: bilingual('Mugs that forgive the dishwasher, and you.', '食洗機も、あなたも許してくれるマグ。'),
      button: bilingual('Set the table', '食卓へ'),
      path: '/shop/pindex/tableware',
    }),
  ),
];
