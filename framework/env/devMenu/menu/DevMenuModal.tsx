import { Modal, StyleSheet } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { palette } from '../kit/theme';
import { useModal, useScreen } from '../menuState';
import { DevMenuList } from './DevMenuList';
import { DevMenuModalFooter } from './DevMenuModalFooter';
import { DevMenuModalHeader } from './DevMenuModalHeader';

export function DevMenuModal() {
  const [isOpen, setIsOpen] = useModal();
  const [screen] = useScreen();
  return (
    <Modal visible={isOpen} animationType="slide" onRequestClose={() => setIsOpen(false)}>
      <SafeAreaProvider>
        <SafeAreaView style={styles.menu}>
          <DevMenuModalHeader />
          {screen ? <screen.Component /> : null}
          <DevMenuList />
          <DevMenuModalFooter />
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

const styles = StyleSheet.create({ menu: { flex: 1, backgroundColor: palette.neutralBg } });
