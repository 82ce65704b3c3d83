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

/** The components of this folder that pages can name. */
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
