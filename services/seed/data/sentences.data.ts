import type { Family } from './kinds.data';

export type Sentence = readonly [english: string, japanese: string];

/** The first sentences of product descriptions. {name} is replaced by the style and {maker} by the brand. */
export const openings: Record<Family, readonly Sentence[]> = {
  footwear: [
    [
      'The {name} is the pair you reach for without thinking: light underfoot, easy with everything, better after a month.',
      '{name}は、考えずに手が伸びる一足。軽い履き心地で何にでも合い、一か月後にはもっと良くなります。',
    ],
    [
      '{maker} redrew a shape from its own archive for the {name}, keeping the line and losing the weight.',
      '{maker}が自社アーカイブのシルエットを描き直した{name}。ラインはそのままに、重さだけを取り除きました。',
    ],
    [
      'Built for long days on hard floors, the {name} pairs a cushioned footbed with a sole that bends where you do.',
      '硬い床で過ごす長い一日のために。{name}はクッション性のあるフットベッドと、足とともに曲がるソールを備えています。',
    ],
  ],
  tees: [
    [
      'A tee with some substance. The {name} holds its shape at the neck and drapes where it should.',
      'しっかりとした一枚。{name}は首まわりの形を保ち、落ちるべきところで美しく落ちます。',
    ],
    [
      '{maker} cuts the {name} a little boxy and a little short, so it sits right tucked or loose.',
      '{maker}の{name}はややボクシーでやや短め。タックインしても、そのままでも収まりよく着られます。',
    ],
  ],
  tops: [
    [
      'The {name} does the quiet work of a wardrobe: over a tee in the morning, under a coat by night.',
      '{name}はワードローブを静かに支える一着。朝はTシャツの上に、夜はコートの下に。',
    ],
    [
      'Soft from the first wear, the {name} is finished by hand and made to be lived in.',
      '初めて袖を通した日から柔らかい{name}。手作業で仕上げ、日々着るために作られています。',
    ],
    [
      '{maker} keeps the {name} simple: one good fabric, clean seams, nothing to explain.',
      '{maker}の{name}はシンプル。良い生地ひとつ、きれいな縫い目、説明のいらない服。',
    ],
  ],
  outerwear: [
    [
      'A layer for weather that cannot decide. The {name} keeps wind out and warmth in without the bulk.',
      '決めかねる天気のための一枚。{name}はかさばらずに風を防ぎ、暖かさを保ちます。',
    ],
    [
      'Cut with room for a sweater underneath, the {name} carries {maker}’s eye for proportion outdoors.',
      '下にセーターを着られるゆとりで仕立てた{name}。{maker}ならではのバランス感覚を外へ。',
    ],
  ],
  bottoms: [
    [
      'The {name} sits easily at the waist and falls in a clean line to the hem.',
      '{name}は腰に心地よく収まり、裾までまっすぐに落ちます。',
    ],
    [
      'Made to be worn hard and mended well, the {name} gets its character from you.',
      'たくさん履いて、繕いながら長く。{name}の表情はあなたが作ります。',
    ],
  ],
  dress: [
    [
      'The {name} moves when you do and asks for nothing but shoes.',
      '動きに寄り添う{name}。あとは靴を選ぶだけ。',
    ],
    [
      'Cut on the bias and finished with narrow seams, the {name} skims rather than clings.',
      'バイアス裁ちと細い縫い目で仕上げた{name}。体に張りつかず、なめらかに沿います。',
    ],
  ],
  headwear: [
    [
      'An easy finish. The {name} is shaped to look broken in from day one.',
      '気軽な仕上げに。{name}は初日からなじんで見える形に整えました。',
    ],
  ],
  bags: [
    [
      'Room for the day and nothing more. The {name} keeps its shape full or empty.',
      '一日に必要なものがちょうど入る大きさ。{name}は空でもいっぱいでも形を保ちます。',
    ],
    [
      'The {name} carries {maker}’s leather and canvas know-how into something you will use daily.',
      '{maker}の革とキャンバスの技を、毎日使えるかたちにした{name}。',
    ],
  ],
  accessories: [
    [
      'Small, well made and hard to put down: the {name} finishes what the clothes began.',
      '小さく、丁寧で、手放せない。{name}が装いを仕上げます。',
    ],
  ],
  home: [
    [
      'For slow mornings and late evenings. Each {name} is made in small runs and differs a little from the next.',
      'ゆっくりした朝と、夜更けのために。{name}は少量ずつ作られ、ひとつひとつ少しずつ違います。',
    ],
    [
      '{maker} brings the studio home with the {name}, made to be used rather than kept.',
      '{maker}が工房の空気を家へ。しまっておくより使うための{name}。',
    ],
  ],
};

export const fits: Record<Family, readonly Sentence[]> = {
  footwear: [
    ['Fits true to size; between sizes, take the larger', '通常サイズ。迷う場合は大きい方を'],
    ['Runs slightly large', 'やや大きめの作り'],
  ],
  tees: [
    ['Boxy fit, falls at the hip', 'ボクシーフィット、腰丈'],
    ['Regular fit', 'レギュラーフィット'],
  ],
  tops: [
    ['Relaxed fit through chest and shoulder', '胸と肩にゆとりのあるリラックスフィット'],
    ['Regular fit', 'レギュラーフィット'],
  ],
  outerwear: [
    ['Roomy fit for layering', '重ね着しやすいゆったりフィット'],
    ['Straight fit', 'ストレートフィット'],
  ],
  bottoms: [
    ['Mid rise, straight through the leg', 'ミッドライズ、ストレートレッグ'],
    ['High rise with a full leg', 'ハイライズ、ゆったりとしたレッグ'],
  ],
  dress: [
    ['Skims the body, midi length', '体に沿うミディ丈'],
    ['Easy fit, falls below the knee', 'ゆとりのあるひざ下丈'],
  ],
  headwear: [['Adjusts to fit most heads', 'サイズ調整可能']],
  bags: [
    ['Inner pocket and magnetic closure', '内ポケット、マグネット開閉'],
    ['Fits a 14-inch laptop', '14インチのノートパソコンを収納可能'],
  ],
  accessories: [['Packed in a cotton pouch', 'コットンポーチ入り']],
  home: [['Packed without plastic', 'プラスチック不使用の梱包']],
};

/** The cuts of clothes, as brands call them. */
export const cuts: readonly Sentence[] = [
  ['Relaxed Fit', 'リラックスフィット'],
  ['Slim Fit', 'スリムフィット'],
  ['Oversized Fit', 'オーバーサイズ'],
];

export const editorsNotes: readonly Sentence[] = [
  ['We have worn this one for a season. It only got better.', 'ひと季節着てみました。良くなる一方です。'],
  [
    'Wear it with something worn-in and let it do the talking.',
    '着慣れたものと合わせて、主役は任せましょう。',
  ],
  [
    'The colour looks different every hour of the day. Look twice.',
    '時間ごとに表情を変える色。二度見てください。',
  ],
  ['Buy the size you always buy. Trust us.', 'いつものサイズで大丈夫です。'],
];
