import { createExternalState } from '@/core/externalState/createExternalState';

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

const [useCard, service] = createExternalState<SelectedLoyaltyCardState>({
  backgroundUrl: undefined,
  handle: undefined,
  hexColor: undefined,
  secondaryHexColor: undefined,
});

/** The local state of the whole card design. */
export const selectedLoyaltyCardHandleService = service;

export const useSelectedLoyaltyCardState = useCard;

export const useSelectedLoyaltyCardHandle = (): string | undefined => useCard().handle;

export const setSelectedLoyaltyCardState = service.setState;

export const setSelectedLoyaltyCardHandle = (handle: string | undefined): void =>
  service.setState({ ...service.getState(), handle });
