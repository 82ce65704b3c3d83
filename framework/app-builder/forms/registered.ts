import { FormZone } from './FormZone';
import {
  ResetFormValueTrigger,
  SetFormTouchedTrigger,
  SetFormUntouchedTrigger,
  SetFormValueTrigger,
  SubmitFormTrigger,
} from './formTriggers';
import { RadioButtonComponent } from './inputs/RadioButtonComponent';
import { RadioGroupComponent } from './inputs/RadioGroupComponent';
import { SerializableTextInput } from './inputs/SerializableTextInput';

/** The components of this folder, by the names that pages use. */
export const forms = {
  FormZone,
  RadioButtonComponent,
  RadioGroupComponent,
  ResetFormValueTrigger,
  SerializableTextInput,
  SetFormTouchedTrigger,
  SetFormUntouchedTrigger,
  SetFormValueTrigger,
  SubmitFormTrigger,
};
