import { createExternalState } from '@/core/externalState/createExternalState';

/** The card that the member has chosen to see: while there is one, it colours everything in place of their tier. */
export type SelectedLoyaltyCardState = {
  backgroundUrl?: string;
  /** A tier's, or what names the offer that gave the card. */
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
