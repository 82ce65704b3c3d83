import { Announcement } from '@/components/ui/Announcement';
import { Text } from '@/components/ui/Text/Text';
import { explainFailure } from '@/core/changes/explainFailure';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  showMessage: boolean;
  /** The failure, if the form can be sent again at once: the message may suggest that. */
  error?: unknown;
};

/** The message above a form's button after sending has failed. */
export function ErrorMessage({ error, showMessage }: Props) {
  const { styles } = useStyles(stylesFactory);
  if (!showMessage) return null;
  return (
    <Announcement>
      <Text style={styles.text}>{explainFailure(error)}</Text>
    </Announcement>
  );
}

const stylesFactory = createStyles(({ textError }) => ({
  text: { color: textError, fontSize: 11, marginBottom: 8, textAlign: 'center' },
}));
