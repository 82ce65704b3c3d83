import { createExternalState } from '@framework/state/createExternalState';

/** The member's card design. If they have selected one, its colors replace those of their tier everywhere. */
export type SelectedLoyaltyCardState = {
  backgroundUrl?: string;
  /** The handle of a tier, or of the offer that included the card. */
  handle?: string;
  hexColor?: string;
  secondaryHexColor?: string;
  /** Whether the member has this design without having selected one. */
  isDefault?: boolean;
};

export const [useSelectedLoyaltyCardState, selectedLoyaltyCardHandleService] =
  createExternalState<SelectedLoyaltyCardState>({});

export const setSelectedLoyaltyCardState = selectedLoyaltyCardHandleService.setState;
