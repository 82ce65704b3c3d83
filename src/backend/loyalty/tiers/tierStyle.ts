import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { validateURL } from '@/core/utilities/urls';
import type { SelectedLoyaltyCardState } from '../selectedLoyaltyCard';
import type { SpecialProgramRecord, TierRecord } from './records';

/* The colors and images of a member's tier, card and punch card. */

const BLACK = '#000000';

type Colors = { main?: string | null; second?: string | null };

/** Black is invisible on a black background, so the other color becomes the main one. */
function pickColors({ main, second }: Colors, fallback: string) {
  const [first, other] = main === BLACK ? [second, main] : [main, second];
  return { tierColor: first || other || fallback, secondaryHexColor: other || first || fallback };
}

/** Returns the colors of the card that the member has selected, or else of their tier. */
export const getTierColors = (
  card: SelectedLoyaltyCardState,
  tier: TierRecord | undefined,
  fallback: string,
) =>
  pickColors(
    card.handle && !card.isDefault
      ? { main: card.hexColor, second: card.secondaryHexColor }
      : { main: tier?.hex_color, second: tier?.secondary_hex_color },
    fallback,
  );

const isStringRecord = g.record(g.string());

/**
 * Returns the member's card image in this tier: that of the first of their special programs that has one, or else the
 * tier's.
 */
export function getTierBackground(
  tier: TierRecord | undefined,
  programs: readonly string[] = [],
): string | undefined {
  const cards = new Map(
    Object.entries(parseJSON(tier?.background_card_urls, isStringRecord, { ignoreError: true }) ?? {}),
  );
  const program = programs.find((handle) => cards.has(handle));
  return validateURL(program && cards.get(program)) ?? validateURL(tier?.background_card_url);
}

export const getRulesUrl = (
  tier: TierRecord | undefined,
  programs: readonly SpecialProgramRecord[],
): string | undefined => validateURL(programs[0]?.rules_and_privileges || tier?.rules_and_privileges);

const optionalText = g.string().maybe();

const isPunchCardStyle = g.object({
  background_card_url: optionalText,
  logo_card_url: optionalText,
  stamp_filled_url: optionalText,
  stamp_empty_url: optionalText,
  scan_button_color: optionalText,
  scan_button_text_color: optionalText,
  redeem_active_button_color: optionalText,
  redeem_active_button_text_color: optionalText,
  redeem_inactive_button_color: optionalText,
  redeem_inactive_button_text_color: optionalText,
});

export const getPunchCardStyle = (tier: TierRecord | undefined) =>
  parseJSON(tier?.nibbet_card_config, isPunchCardStyle, { ignoreError: true });
