/*
 * Lets the user tag a lead with a disposition and, if wanted, a date, a time and remarks. The
 * lead's id and the path to its details come from the store. The form's values go out with that id
 * in one request, and the way back to the details hangs on that request through thenHere.
 */
import { returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { choiceField, texts } from '../../core/form/blocks/choice';
import { textField } from '../../core/form/blocks/text';
import { emptyAsNull } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { addLeadDisposition } from '../../core/requests/activities';
import { useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { useT } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';

const dispositions = texts(
  'Schedule a Call Back',
  'Follow Up',
  'Interested',
  'Not Interested',
  'Not Reachable',
  'Not Eligible',
  'Wrong No.',
);

/**
 * Spread into the fields that may stay blank; the disposition goes without it and has a message
 * for when it is missing.
 */
const optional = { optional: true, send: emptyAsNull };

/**
 * The first argument of each field names its value in the request body, so renaming one changes
 * what the server gets.
 */
const fields = [
  choiceField('disposition', 'Disposition', dispositions, { kind: 'radio', missing: 'Please select disposition' }),
  textField('date', 'Date', { kind: 'date', ...optional }),
  textField('time', 'Time', { kind: 'time', ...optional }),
  textField('comments', 'Remarks', { kind: 'textarea', maxLength: 300, ...optional }),
];

/** Tells the team where a lead stands. */
export default function AddLeadDispositionScreen() {
  const t = useT();
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  const details = useAppSelector(leadDetailsPath);
  const form = useKeptForm(ofLead('disposition'), fields);

  // lead_id is written after the form's values, so a field of the same name could not replace it.
  const proceed = async (values: Values) => {
    const adding = ask(addLeadDisposition, { data: { ...values, lead_id: leadId } });
    // Whoever goes back finds no form that would add it once more.
    return Boolean(await thenHere(adding, () => returnTo(details)));
  };

  return (
    <StepFrame
      header={<PageHeader name="Add Disposition" close />}
      form={form}
      fields={fields}
      intro={<p>{t('This will Help You Tag the Latest Status to Your Lead')}</p>}
      proceed={proceed}
    />
  );
}
