import { createExternalState } from '@/core/externalState/createExternalState';

/** The card design that the member has selected. Its colours replace those of the member's tier everywhere. */
export type SelectedLoyaltyCardState = {
  backgroundUrl?: string;
  /** The handle of a tier, or of the offer that gave the card. */
  handle?: string;
  hexColor?: string;
  secondaryHexColor?: string;
};

const [useCard, service] = createExternalState<SelectedLoyaltyCardState>({
  backgroundUrl: undefined,
  handle: undefined,
  hexColor: undefined,
  secondaryHexColor: undefined,
});

export const selectedLoyaltyCardHandleService = service;

export const useSelectedLoyaltyCardState = useCard;

export const useSelectedLoyaltyCardHandle = (): string | undefined => useCard().handle;

export const setSelectedLoyaltyCardState = service.setState;

export const setSelectedLoyaltyCardHandle = (handle: string | undefined): void =>
  service.setState({ ...service.getState(), handle });
