/*
 * Shows the steppers in four samples: horizontal, vertical, editable, and with a count passed in
 * from outside. `Steppers` reads the colours of the preview's background once and builds two sets
 * of style props from them, one for each direction. The samples spread one of these sets, except
 * the last, which sets its own white ground and takes no colour from the background.
 */
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { types } from '@framework/ui-kit/style/palette';
import { StyleSheet, View } from 'react-native';
import { StatelessStepper } from './StatelessStepper';
import { Stepper } from './Stepper';
import { style as sheet } from './styles';

export default () => (
  <KitPage name="Stepper">
    <Steppers />
  </KitPage>
);

function Steppers() {
  const { ink, line } = useBackground();
  // In a style array the later entry wins, so `ink` replaces a colour that `types.regular` may
  // set.
  const text = [types.regular, { color: ink }];
  const look = { prefixStyle: text, qtyChangeImageStyle: { tintColor: ink }, qtyStyle: text };
  // The border colour must follow the sheet's style to take effect. `upright` differs only in the
  // container it starts from.
  const across = { ...look, stepperStyle: [sheet.stepperHorizontalContainer, { borderColor: line }] };
  const upright = { ...look, stepperStyle: [sheet.stepperVerticalContainer, { borderColor: line }] };
  return (
    <>
      <Sample name="The count in the middle, and on the left">
        <View style={styles.row}>
          <Stepper countUpperLimit={9} {...across} />
          <Stepper countUpperLimit={9} format="horizontalLeft" prefix="Qty " {...across} />
        </View>
      </Sample>
      <Sample name="Upright">
        <View style={styles.row}>
          <Stepper countUpperLimit={9} format="vertical" {...upright} />
        </View>
      </Sample>
      <Sample name="To be typed into">
        <View style={styles.row}>
          <Stepper
            count={12}
            counterStyle={[text, { textAlign: 'center', width: 60 }]}
            countUpperLimit={99}
            editable
            {...across}
          />
        </View>
      </Sample>
      <Sample name="Without a count of its own">
        <View style={styles.row}>
          <StatelessStepper
            count={2}
            counterStyle={[types.regular, sheet.counterHorizontalCenter]}
            countUpperLimit={9}
            // The stepper's signs are always dark.
            stepperStyle={[sheet.stepperHorizontalContainer, { backgroundColor: 'white' }]}
          />
        </View>
      </Sample>
    </>
  );
}

/**
 * The row keeps two steppers side by side, 20 points apart.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 20 } });
