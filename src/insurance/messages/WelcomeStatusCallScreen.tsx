/*
 * Shows a form for the state of a welcome call, its date and some remarks. The field list is built
 * once for the module and handed both to the form hook and to the frame that draws it, so the two
 * agree. Going back leads to the leads.
 */
import { go } from '../../core/address';
import { chipsField, choices } from '../../core/form/blocks/choice';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { check } from '../../core/form/rules';
import { paths } from '../../core/paths';
import { dayInIndia } from '../../core/text/dates';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';

/**
 * Both date checks go through this, so they judge the same day in India.
 */
const dayOf = (typed: unknown) => dayInIndia(String(typed));

/**
 * An entry that gives no day fails the first check. The second compares days as text and lets
 * today pass.
 */
const fields = insuranceFields([
  chipsField('welcome_call_status', 'Welcome Call Status', choices({ pending: 'Pending', done: 'Done' }), {
    missing: 'Mandatory Field',
  }),
  textField('welcome_call_date', 'Date', {
    missing: 'Mandatory Field',
    formats: [
      check(typed => Boolean(dayOf(typed)), 'Please select valid date'),
      check(typed => String(dayOf(typed)) <= String(dayInIndia()), 'Date cannot be in the future'),
    ],
  }),
  { name: 'remarks', kind: 'textarea', label: 'Remarks', maxLength: 300 },
]);

/** How the call to a new customer went. No server takes it yet: a complete form stays as it is. */
export default function WelcomeStatusCallScreen() {
  const form = useFieldForm(fields);
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Welcome Status Call" back={() => go(paths.leads)} />}
      proceed={() => {}}
      proceedTitle="Update"
      checksOnProceed
    />
  );
}
