import { Modal } from '@framework/ui-kit/Modal';
import { SearchScreen, type SearchScreenProps } from './SearchScreen';

type Props = SearchScreenProps & { visible?: boolean };

/** The search screen in a modal. It is reset each time it opens. */
export function SearchModal({ visible = false, ...props }: Props) {
  return (
    <Modal animationType="fade" onRequestClose={() => props.onClose?.()} visible={visible}>
      {/* Unmounted immediately: a search that opens while the modal still fades would show the previous one. */}
      {visible && <SearchScreen {...props} />}
    </Modal>
  );
}
