import { Modal } from '@framework/ui-kit/Modal/Modal';
import { SearchScreen, type SearchScreenProps } from './SearchScreen';

type Props = SearchScreenProps & { visible?: boolean };

/** The search page in a modal. It is reset each time it opens. */
export function SearchModal({ visible = false, ...props }: Props) {
  return (
    <Modal animationType="fade" onRequestClose={() => props.onClose?.()} visible={visible}>
      {/* Unmounted immediately: a search that opens while the modal still fades would show the old page. */}
      {visible && <SearchScreen {...props} />}
    </Modal>
  );
}
