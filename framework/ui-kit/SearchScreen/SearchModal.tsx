import { Modal } from '@framework/ui-kit/Modal/Modal';
import { SearchScreen, type SearchScreenProps } from './SearchScreen';

type Props = SearchScreenProps & { visible?: boolean };

/** The search page over whatever is on show, new each time it opens. */
export function SearchModal({ visible = false, ...props }: Props) {
  return (
    <Modal animationType="fade" onRequestClose={() => props.onClose?.()} visible={visible}>
      {/* Where the window fades away, a quick next search would find the old page in it. */}
      {visible && <SearchScreen {...props} />}
    </Modal>
  );
}
