import { type Print, prints } from '../draw/print';
import { group, line, path, repeat, seam, shadedShape, softLine, stitch } from '../draw/shadedShape';
import { texture } from '../draw/texture';
import { darken, lighten, mix } from '../draw/tone';
import { chooseVariant, getTrimColor, type Paint } from './paint';

/** A highlight on a round object. */
const gloss = (d: string, opacity = 0.4) => softLine(d, 26, '#ffffff', opacity, 5);

export function mug(paint: Paint): string {
  const { main, second, accent } = paint;
  const glaze = chooseVariant(
    paint,
    'M0 660H1000V1000H0Z',
    'M0 0H1000V470H0Z',
    'M0 500H1000V530H0ZM0 550H1000V640H0Z',
  );
  const handle = getTrimColor(paint);
  return [
    path(
      'M690 420C820 400 840 640 680 660',
      `fill="none" stroke="${darken(handle, 0.25)}" stroke-width="46"/><path d="M690 418C820 398 840 638 680 656" fill="none" stroke="${handle}" stroke-width="36" stroke-linecap="round"`,
    ),
    shadedShape(
      'M266 330C266 300 714 300 714 330L696 730C690 790 640 806 490 806C340 806 290 790 284 730Z',
      main,
      80,
      { print: path(glaze, `fill="${mix(main, accent, 0.85)}"`) },
    ),
    gloss('M330 390L342 720'),
    `<ellipse cx="490" cy="330" rx="224" ry="40" fill="${lighten(main, 0.25)}" stroke="${darken(main, 0.2)}" stroke-width="2"/>`,
    `<ellipse cx="490" cy="336" rx="204" ry="31" fill="${darken(second, 0.3)}"/>`,
    `<ellipse cx="490" cy="344" rx="194" ry="24" fill="#5a3a26"/>`,
  ].join('');
}

export function candle(paint: Paint): string {
  const { main, second, accent } = paint;
  const flame = 'M500 196C530 240 534 270 518 290C508 302 492 302 482 290C466 270 472 236 500 196Z';
  return [
    `<radialGradient id="glow"><stop stop-color="#ffd98a" stop-opacity=".5"/><stop offset="1" stop-color="#ffd98a" stop-opacity="0"/></radialGradient><circle cx="500" cy="262" r="150" fill="url(#glow)"/>`,
    shadedShape(
      'M306 420C306 390 694 390 694 420V780C694 830 640 844 500 844C360 844 306 830 306 780Z',
      main,
      80,
    ),
    `<ellipse cx="500" cy="420" rx="194" ry="34" fill="${darken(main, 0.25)}"/><ellipse cx="500" cy="426" rx="180" ry="27" fill="${lighten(second, 0.5)}"/>`,
    line('M500 420V296', '#3a3028', 6, 'stroke-linecap="round"'),
    path(flame, 'fill="#f6b04c"'),
    path(
      'M500 236C514 262 514 276 506 286C500 292 494 288 490 280C486 266 492 250 500 236Z',
      'fill="#fff3cf"',
    ),
    shadedShape(
      chooseVariant(
        paint,
        'M404 540H596V716H404Z',
        'M306 530H694V726H306Z',
        'M392 626a108 108 0 0 1 216 0a108 108 0 0 1 -216 0z',
      ),
      lighten(second, 0.7),
      10,
    ),
    path('M306 760H694V796H306Z', `fill="${getTrimColor(paint)}"`),
    path(
      'M458 612a42 42 0 0 1 84 0zM450 622h100v6H450zM440 656h120v5H440zM460 674h80v5h-80z',
      `fill="${darken(accent, 0.2)}"`,
    ),
    gloss('M346 470V780', 0.32),
  ].join('');
}

export function cushion(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  return [
    shadedShape(
      'M190 250C220 200 290 216 360 226C450 236 550 236 640 226C710 216 780 200 810 250C826 300 800 370 796 440C790 530 796 620 808 700C820 760 790 806 730 796C620 780 380 780 270 796C210 806 180 760 192 700C204 620 210 530 204 440C200 370 174 300 190 250Z',
      main,
      120,
      {
        print: prints[print](paint) + texture.twill(main, [170, 200, 660, 620]),
        folds: [
          [214, 250, 300, 330, 330, 430, 24],
          [786, 250, 700, 330, 680, 420, 24],
          [220, 770, 320, 690, 340, 600, 24],
          [780, 770, 690, 690, 670, 590, 24],
        ],
        highlights: [[380, 300, 360, 500, 420, 700, 70]],
      },
    ),
    seam('M196 256C230 212 290 228 360 238C450 248 550 248 640 238C710 228 770 212 804 256', accent, 7, 0.1),
  ].join('');
}

export function vase(paint: Paint): string {
  const { main, second, accent } = paint;
  const bands = chooseVariant(
    paint,
    path('M0 690H1000V704H0ZM0 720H1000V726H0Z', `fill="${second}" fill-opacity=".7"`),
    path('M0 740H1000V900H0Z', `fill="${accent}"`),
    path('M0 380H1000V540H0Z', `fill="${accent}"`),
    path('M0 620H1000V640H0ZM0 660H1000V680H0ZM0 700H1000V720H0Z', `fill="${accent}"`),
  );
  const stem = (d: string, leaf: string) => line(d, '#7c7a52', 6) + path(leaf, 'fill="#8e8d62"');
  return [
    stem(
      'M500 420C490 300 440 200 400 130',
      'M404 136C370 120 350 150 360 180C390 190 410 170 404 136ZM440 220C400 214 384 240 396 268C430 272 450 250 440 220ZM470 310C430 310 416 334 432 360C462 360 482 336 470 310Z',
    ),
    stem(
      'M510 420C520 290 560 190 620 150',
      'M616 152C650 130 676 156 668 186C640 200 614 184 616 152ZM560 230C596 214 618 240 608 268C580 278 556 258 560 230ZM530 320C566 306 586 332 574 358C548 364 526 346 530 320Z',
    ),
    shadedShape(
      'M430 400C460 390 540 390 570 400C566 450 566 480 590 520C660 590 690 660 684 730C676 820 610 866 500 866C390 866 324 820 316 730C310 660 340 590 410 520C434 480 434 450 430 400Z',
      main,
      110,
      { print: bands },
    ),
    gloss('M410 590C370 640 356 700 372 760', 0.4),
    `<ellipse cx="500" cy="402" rx="70" ry="13" fill="${darken(main, 0.45)}"/>`,
  ].join('');
}

export function bottle(paint: Paint): string {
  const { main, second, accent } = paint;
  return [
    line('M452 180C452 130 548 130 548 180', darken(second, 0.25), 20),
    shadedShape('M424 180H576V260H424Z', lighten(second, 0.1), 24),
    shadedShape(
      'M430 262C430 300 372 320 370 400V820C370 860 400 872 500 872C600 872 630 860 630 820V400C628 320 570 300 570 262Z',
      main,
      80,
      { highlights: [[400, 420, 392, 600, 400, 830, 40]] },
    ),
    path(chooseVariant(paint, 'M370 760H630V776H370Z', 'M370 700H630V820H370Z'), `fill="${accent}"`),
    path('M470 560a30 30 0 0 1 60 0zM462 568h76v6h-76z', `fill="${accent}"`),
    gloss('M416 400V800', 0.3),
  ].join('');
}

export function book(paint: Paint): string {
  const { main, second, accent } = paint;
  const picture = chooseVariant(
    paint,
    'M380 520a110 110 0 0 1 220 0zM370 534h240v12H370zM392 558h196v9H392zM420 580h140v8H420z',
    'M340 380h300v330h-300z',
    'M370 640L460 440L520 540L556 480L630 640Z',
    'M380 520a110 110 0 0 1 220 0a110 110 0 0 1 -220 0z',
  );
  return [
    shadedShape('M290 210H742V836H290Z', lighten(second, 0.7), 8),
    line(
      repeat(7, (index) => `M${724 + index * 3} 214V832`),
      darken(second, 0.3),
      1,
      'stroke-opacity=".5"',
    ),
    shadedShape('M262 190H716V812H262Z', main, 24, { highlights: [[330, 220, 330, 500, 330, 790, 40]] }),
    softLine('M296 190V812', 12, darken(main, 0.8), 0.5, 3),
    group(`fill="${accent}"`, path(picture, ''), path('M380 260h180v14H380zM380 286h120v9H380z', '')),
  ].join('');
}

export function blanket(paint: Paint, print: Print): string {
  const { main, accent } = paint;
  const layer = (y: number, tone: string) =>
    shadedShape(
      `M216 ${y}C360 ${y - 16} 640 ${y - 16} 784 ${y}C800 ${y + 40} 800 ${y + 80} 784 ${y + 116}C640 ${y + 130} 360 ${y + 130} 216 ${y + 116}C200 ${y + 80} 200 ${y + 40} 216 ${y}Z`,
      tone,
      40,
      {
        print: prints[print](paint) + texture.knit(tone, [200, y - 20, 600, 160]),
        highlights: [[240, y + 30, 500, y + 14, 760, y + 30, 30]],
      },
    );
  return [
    line(
      repeat(44, (index) => `M${232 + index * 12.4} 770v56`),
      darken(main, 0.14),
      6,
      'stroke-linecap="round"',
    ),
    layer(660, main),
    layer(560, getTrimColor(paint)),
    layer(460, main),
    layer(360, main),
    line(
      chooseVariant(
        paint,
        'M216 420H784M216 440H784',
        'M320 356V474M340 356V474',
        'M216 414H784M216 430H784M216 446H784',
      ),
      accent,
      chooseVariant(paint, 7, 12),
      'stroke-opacity=".7"',
    ),
    stitch('M226 372C360 358 640 358 774 372', main),
  ].join('');
}
