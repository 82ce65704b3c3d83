import { edgeColor, lightness, mix } from '../draw/tone';
import { chooseVariant, type Paint } from './paint';

/** Returns the color of a style's trim: that of its cloth, a bright one, a slightly different one or a pale one. */
export function getTrimColor(paint: Paint): string {
  const { main, second, accent } = paint;
  const pale = lightness(main) > 0.7 ? mix(main, accent, 0.4) : mix(main, second, 0.7);
  return chooseVariant(paint, main, mix(main, accent, 0.8), edgeColor(main, 0.4), pale);
}
