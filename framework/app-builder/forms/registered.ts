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

/** What pages may name of this folder. */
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
