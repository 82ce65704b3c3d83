import { useState } from 'react';
import { AssetSwitch, FormSwitch } from '@/components/forms/FormSwitch';
import { LinkText } from '@/components/ui/LinkText';
import { i18n, keys } from '@/i18n/i18n';
import { InJapan } from './InJapan';
import { PreviewPage, Sample } from './PreviewPage';

export default () => (
  <InJapan>
    <PreviewPage>
      <Switches />
    </PreviewPage>
  </InJapan>
);

function Switches() {
  const [isOn, setOn] = useState(true);
  const toggle = { onValueChange: setOn, value: isOn };
  const { newsletterDisclosure, newsletterOptIn, smsOptIn } = keys.createAccountForm;
  return (
    <>
      <Sample name="On, off, in a tier's color">
        <AssetSwitch {...toggle} label="Camera" />
        <AssetSwitch label="Camera" onValueChange={setOn} value={!isOn} />
        <AssetSwitch {...toggle} color="#36827A" label="Camera" />
      </Sample>
      <Sample name="With terms">
        <FormSwitch {...toggle} label={i18n.string(newsletterOptIn)}>
          <LinkText
            linkTextStyle={{ textDecorationLine: 'underline' }}
            links={[
              i18n.string(newsletterDisclosure[0]),
              { onLinkPress: () => {}, text: i18n.string(newsletterDisclosure[1]) },
              i18n.string(newsletterDisclosure[2]),
              { onLinkPress: () => {}, text: i18n.string(newsletterDisclosure[3]) },
              i18n.string(newsletterDisclosure[6]),
            ]}
            type="proxima-regular-xs"
          />
        </FormSwitch>
      </Sample>
      <Sample name="Off">
        <FormSwitch label={i18n.string(smsOptIn)} onValueChange={setOn} value={!isOn}>
          <LinkText links={[i18n.string(keys.createAccountForm.smsTerms[0], { sender: 'Corla US' })]} />
        </FormSwitch>
      </Sample>
    </>
  );
}
