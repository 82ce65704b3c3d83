/** The materials of products and how to care for them, each in English and Japanese. */
export const fabrics = {
  jersey: [
    '240 gsm combed cotton jersey',
    '240gsmのコーマコットンジャージー',
    'Machine wash cold with like colours',
    '似た色のものと一緒に冷水で洗濯',
  ],
  loopback: [
    'brushed loopback cotton',
    '裏起毛のループバックコットン',
    'Machine wash cold, dry flat',
    '冷水で洗濯し、平干し',
  ],
  poplin: [
    'crisp cotton poplin',
    'ハリのあるコットンポプリン',
    'Machine wash cold, iron while damp',
    '冷水で洗濯し、半乾きでアイロン',
  ],
  linen: [
    'washed European linen',
    '洗いをかけたヨーロピアンリネン',
    'Machine wash gentle, line dry',
    '弱水流で洗濯し、吊り干し',
  ],
  merino: [
    'extra-fine merino wool',
    'エクストラファインメリノウール',
    'Hand wash cold, dry flat',
    '冷水で手洗いし、平干し',
  ],
  wool: ['a dense wool blend', '目の詰まったウールブレンド', 'Dry clean only', 'ドライクリーニングのみ'],
  twill: [
    'garment-dyed cotton twill',
    '製品染めのコットンツイル',
    'Machine wash cold inside out',
    '裏返して冷水で洗濯',
  ],
  denim: [
    '13 oz selvedge denim',
    '13オンスのセルビッジデニム',
    'Wash rarely, cold and inside out',
    '洗濯は控えめに、裏返して冷水で',
  ],
  nylon: [
    'recycled ripstop nylon with a water-repellent finish',
    '撥水加工を施したリサイクルリップストップナイロン',
    'Wipe clean or machine wash cold',
    '拭き取り、または冷水で洗濯',
  ],
  down: [
    'recycled nylon filled with 650-power down',
    '650フィルパワーのダウンを詰めたリサイクルナイロン',
    'Professional down cleaning',
    'ダウン専門のクリーニング',
  ],
  satin: [
    'sand-washed satin',
    'サンドウォッシュのサテン',
    'Hand wash cold, hang to dry',
    '冷水で手洗いし、吊り干し',
  ],
  suede: [
    'suede and breathable mesh',
    'スエードと通気性のよいメッシュ',
    'Brush clean, keep dry',
    'ブラシで手入れし、水濡れを避ける',
  ],
  leather: [
    'full-grain leather that softens with wear',
    '履くほどに柔らかくなるフルグレインレザー',
    'Wipe with a damp cloth, condition twice a year',
    '湿らせた布で拭き、年に二度クリームを',
  ],
  tumbled: [
    'soft tumbled leather with a terry lining',
    'テリー素材を裏に張った柔らかなタンブルレザー',
    'Wipe clean with a damp cloth',
    '湿らせた布で拭く',
  ],
  canvas: ['18 oz cotton canvas', '18オンスのコットンキャンバス', 'Spot clean by hand', '部分的に手洗い'],
  acetate: [
    'hand-polished acetate',
    '手磨きのアセテート',
    'Clean with the cloth provided',
    '付属のクロスで手入れ',
  ],
  stoneware: ['hand-glazed stoneware', '手作業で釉薬をかけたストーンウェア', 'Dishwasher safe', '食洗機対応'],
  wax: [
    'a soy and beeswax blend with a cotton wick',
    '大豆と蜜蝋のブレンドとコットンの芯',
    'Trim the wick before each use',
    '使用前に芯を切りそろえる',
  ],
  steel: ['double-walled stainless steel', '二重構造のステンレススチール', 'Hand wash', '手洗い'],
  paper: [
    'heavy uncoated paper, thread-sewn',
    '厚手の非塗工紙、糸かがり綴じ',
    'Keep away from direct sunlight',
    '直射日光を避けて保管',
  ],
} as const;

export type FabricName = keyof typeof fabrics;
