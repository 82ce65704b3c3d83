import { FormDatePicker } from '@/components/forms/FormDatePicker';
import { FormPicker } from '@/components/forms/FormPicker';
import { countriesArray, stateArray } from '@/components/forms/pickLists';
import { useForm } from '@/components/forms/useForm';
import { InJapan } from './InJapan';
import { PreviewPage, Sample } from './PreviewPage';

export default () => (
  <InJapan>
    <PreviewPage>
      <Pickers />
    </PreviewPage>
  </InJapan>
);

const initialValues = {
  country: 'JP',
  state: '',
  only: '',
  longest: 'GS',
  birthday: '05/12/1990',
  noBirthday: '',
};

const onlyState = [{ label: 'Tutuila', value: 'T' }];

function Pickers() {
  const { picker } = useForm({ initialValues, onSubmit: () => {} });
  const date = { placeholder: 'MM/DD/YYYY', title: 'Birthday' };
  return (
    <>
      <Sample name="Selected">
        <FormPicker {...picker('country')} items={countriesArray} required title="Country" />
      </Sample>
      <Sample name="Not selected">
        <FormPicker {...picker('state')} items={stateArray('US')} title="State" />
      </Sample>
      <Sample name="With an error">
        <FormPicker
          {...picker('state')}
          errorsMessage="State is required"
          items={stateArray('CA')}
          required
          title="Province"
        />
      </Sample>
      <Sample name="A single option is selected automatically">
        <FormPicker {...picker('only')} items={onlyState} title="Island" />
      </Sample>
      <Sample name="A long name">
        <FormPicker {...picker('longest')} items={countriesArray} title="Country" />
      </Sample>
      <Sample name="A date: editable, and read-only">
        <FormDatePicker {...picker('birthday')} {...date} />
        <FormDatePicker {...picker('birthday')} {...date} editable={false} />
      </Sample>
      <Sample name="No date: without and with an error">
        <FormDatePicker {...picker('noBirthday')} {...date} />
        <FormDatePicker {...picker('noBirthday')} {...date} errorsMessage="mm/dd/yyyy" />
      </Sample>
    </>
  );
}
