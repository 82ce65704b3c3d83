import { Announcement } from '@/components/ui/Announcement/Announcement';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  showMessage: boolean;
  /** The reason, where it is known. */
  text?: string;
};

/** The message above a form's button when sending has failed. */
export function ErrorMessage({ showMessage, text = i18n.string(keys.errors.unknown) }: Props) {
  const { styles } = useStyles(stylesFactory);
  if (!showMessage) return null;
  return (
    <Announcement>
      <Text style={styles.text}>{text}</Text>
    </Announcement>
  );
}

const stylesFactory = createStyles(({ textError }) => ({
  text: { color: textError, fontSize: 11, marginBottom: 8, textAlign: 'center' },
}));
