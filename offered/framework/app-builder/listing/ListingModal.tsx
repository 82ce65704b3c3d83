import { Modal } from '@framework/ui-kit/Modal';
import { Loading } from '@offered/framework/ui-kit/Loading/Loading';
import { ModalHalfScreen } from '@offered/framework/ui-kit/ModalHalfScreen/ModalHalfScreen';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ListingSectionProps } from './ListingSectionProps';
import { ModalHeader } from './ModalHeader';
import { ProductIndexStyles } from './ProductIndexStyles';

type Props = PropsWithChildren<Pick<ListingSectionProps, 'listing' | 'props'>>;

const getTitle = ({ listing, props }: Props): string =>
  listing.modal === 'sort' ? (props.sortHeaderStyle ?? 'Sort By') : (props.filterHeaderTitle ?? 'Filter By');

/**
 * The modal for the filters or sort options of a listing. While a selection loads in the background, the modal accepts
 * no other.
 */
export function ListingModal({ children, listing, props }: Props) {
  const accessibilityLabel = getTitle({ listing, props });
  const { filterInBackground, modalAnimationType = 'slide', modalType, renderModalLoading } = props;
  const content = (
    <>
      {children}
      {listing.state === 'reloading' &&
        filterInBackground &&
        (renderModalLoading?.() ?? (
          <View style={ProductIndexStyles.modelLoadingContainer}>
            <Loading />
          </View>
        ))}
    </>
  );
  return modalType === 'half-screen' ? (
    <ModalHalfScreen accessibilityLabel={accessibilityLabel} onRequestClose={listing.closeModal} visible>
      {content}
    </ModalHalfScreen>
  ) : (
    <Modal
      accessibilityLabel={accessibilityLabel}
      animationType={modalAnimationType}
      onRequestClose={listing.closeModal}
      visible
    >
      <SafeAreaView style={ProductIndexStyles.modalContainer}>{content}</SafeAreaView>
    </Modal>
  );
}

/** A panel with a title and a close button. */
export const TitledPanel = ({ children, listing, props }: Props) => (
  <View style={ProductIndexStyles.modalContainer}>
    <ModalHeader
      closeStyle={props.modalCancelStyle}
      hasIcon={props.headerWithCancelButton}
      onClose={listing.closeModal}
      style={[props.filterType === 'drilldown' && { height: 50, paddingTop: 0 }, props.modalHeaderStyle]}
      title={getTitle({ listing, props })}
      titleStyle={props.modalHeaderTextStyle}
    />
    {children}
  </View>
);
