import { Image, ScrollView, View } from 'react-native';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { IconButton } from '@/components/ui/IconButton';
import { Text } from '@/components/ui/Text/Text';
import { logError } from '@/core/logging/console';
import { i18n, keys } from '@/i18n/i18n';
import { type ModalControls, makeModal } from '@/navigation/modals/modalTypes';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { CorlaWebViewModal } from '@/screens/web/CorlaWebView/CorlaWebViewModal';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { GuideLinks } from './GuideLinks';
import { showTerms } from './showTerms';

const strings = keys.drawing;

const steps = [
  { image: 'shoes', title: strings.howItWorksModal.enterDrawing, text: strings.howItWorksModal.enterDesc },
  {
    image: 'phone',
    title: strings.howItWorksModal.submittedDrawing,
    text: strings.howItWorksModal.submittedDesc,
  },
] as const;

const showContact = () => void showModal(CorlaWebViewModal, { type: 'contact' }).catch(logError);

/** The guide to drawings: how to enter one, and what happens then. */
export const FTUEDrawingModal = makeModal(({ resolve }: ModalControls<void>) => {
  const { styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const viewDrawings = () => {
    resolve();
    open('/drawings?initialStep=live');
  };
  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <View style={styles.header}>
        <Image resizeMode="contain" source={assetsImages.corlaBoxLogo} style={styles.logo} />
        <IconButton
          label={i18n.string(keys.accessibility.closeBtn)}
          onPress={() => resolve()}
          style={styles.close}
        >
          <CloseIcon />
        </IconButton>
      </View>
      <Text accessibilityRole="header" textAlign="center" type="georgia-3xl">
        {i18n.string(strings.howItWorks)}
      </Text>
      {steps.map(({ image, text, title }, index) => (
        <View key={title} style={styles.step}>
          <Image resizeMode="contain" source={assetsImages.drawing[image]} style={styles.image} />
          <Text type="georgia-lg">{`${index + 1}.`}</Text>
          <Text textAlign="center" type="georgia-lg">
            {i18n.string(title)}
          </Text>
          <Text textAlign="center" type="proxima-regular-md">
            {i18n.string(text)}
          </Text>
          <View style={styles.divider} />
        </View>
      ))}
      <GuideLinks
        links={[
          { onPress: showContact, text: i18n.string(strings.customerService) },
          { onPress: showTerms, text: i18n.string(strings.tac) },
        ]}
      />
      <CTAButton handleOnPress={viewDrawings} text={i18n.string(strings.viewDrawings)} />
    </ScrollView>
  );
});

const stylesFactory = createStyles(({ textPrimary }) => ({
  content: { gap: 32, paddingBottom: 74, paddingHorizontal: 20, paddingTop: 20 },
  header: { alignItems: 'center', justifyContent: 'center', minHeight: 41 },
  logo: { height: 41, width: 96 },
  close: { position: 'absolute', right: 0 },
  step: { alignItems: 'center', gap: 10 },
  image: { height: 120, marginBottom: 8, width: 200 },
  divider: { backgroundColor: textPrimary, height: 1, marginTop: 16, width: 40 },
}));
