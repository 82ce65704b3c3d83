import { i18n, keys } from '@/i18n/i18n';
import { SignInPanel } from '@/screens/id/SignInOrJoin';
import { assetsImages } from '@/theme/images/assetsImages';

/** Asks guests to sign in, since only members can enter drawings. */
export const DrawingsSignIn = () => (
  <SignInPanel
    image={assetsImages.drawing.shoe}
    imageStyle={{ height: 70, width: 140 }}
    subtitle={i18n.string(keys.drawing.signIn.subtitle)}
    title={i18n.string(keys.drawing.signIn.title)}
  />
);
