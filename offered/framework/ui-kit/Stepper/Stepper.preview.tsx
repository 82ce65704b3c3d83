import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { StyleSheet, View } from 'react-native';
import { StatelessStepper } from './StatelessStepper';
import { Stepper } from './Stepper';
import { style as sharedStyles } from './styles';

export default () => (
  <ComponentPreview name="Stepper">
    <Steppers />
  </ComponentPreview>
);

function Steppers() {
  const { textColor, borderColor } = useBackground();
  const text = [types.regular, { color: textColor }];
  const styleProps = { prefixStyle: text, qtyChangeImageStyle: { tintColor: textColor }, qtyStyle: text };
  const horizontalStyles = {
    ...styleProps,
    stepperStyle: [sharedStyles.stepperHorizontalContainer, { borderColor }],
  };
  const verticalStyles = {
    ...styleProps,
    stepperStyle: [sharedStyles.stepperVerticalContainer, { borderColor }],
  };
  return (
    <>
      <Sample name="The count in the middle, and on the left">
        <View style={styles.row}>
          <Stepper countUpperLimit={9} {...horizontalStyles} />
          <Stepper countUpperLimit={9} format="horizontalLeft" prefix="Qty " {...horizontalStyles} />
        </View>
      </Sample>
      <Sample name="Vertical">
        <View style={styles.row}>
          <Stepper countUpperLimit={9} format="vertical" {...verticalStyles} />
        </View>
      </Sample>
      <Sample name="Editable">
        <View style={styles.row}>
          <Stepper
            count={12}
            counterStyle={[text, { textAlign: 'center', width: 60 }]}
            countUpperLimit={99}
            editable
            {...horizontalStyles}
          />
        </View>
      </Sample>
      <Sample name="Stateless">
        <View style={styles.row}>
          <StatelessStepper
            count={2}
            counterStyle={[types.regular, sharedStyles.counterHorizontalCenter]}
            countUpperLimit={9}
            // The stepper's signs are always dark.
            stepperStyle={[sharedStyles.stepperHorizontalContainer, { backgroundColor: 'white' }]}
          />
        </View>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 20 } });
