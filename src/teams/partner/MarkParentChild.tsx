/*
 * Marks a partner as a parent or as the child of one. For a child the parent's mobile number is
 * typed and looked up, and the form counts as complete once a name has come back; for a parent the
 * partner's own number and name are shown for reading. After a successful send it returns to the
 * team list, closes the sheet and patches dmaCode in dmaFlow.
 */
import { returnTo, thenHere } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import { consentField } from '../../core/form/blocks/consent';
import { mobileField } from '../../core/form/blocks/mobile';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { type DmaActivity, getUserName, markParentChild } from '../../core/requests/teams';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { SheetForm } from '../../ui/form/SheetForm';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { TextField } from '../../ui/kit/fields/TextField';
import { useReply } from '../../ui/screens/useReply';

/**
 * Decides which fields are shown, what makes the form complete and whose number is sent, so these
 * three stay in step.
 */
const isChild = ({ dma_type }: Values) => dma_type === 'child';

const fields: Field[] = [
  {
    name: 'dma_type',
    kind: 'radio',
    label: 'Type of DMA',
    options: [
      { id: 'parent', value: 'Parent' },
      { id: 'child', value: 'Child' },
    ],
    start: () => 'child',
    // A change of type empties the number and takes back the consent, so neither carries over.
    brings: () => ({ mobile_no: undefined, acceptTerms: false }),
  },
  mobileField('mobile_no', 'Parent Mobile Number *', { when: isChild }),
  { ...consentField, when: isChild },
];

interface MarkParentChildProps {
  partner: DmaActivity;
  close: () => void;
}

/** A partner either has others below him or belongs to one who has. */
export function MarkParentChild({ partner, close }: MarkParentChildProps) {
  const dispatch = useAppDispatch();
  const form = useKeptForm(ofPartner('parent or child'), fields);
  const { dma_type, mobile_no } = useSignal(form.values);
  const mobile = textOf(mobile_no);
  // Until the typed number fits the pattern the second argument is false, so no lookup address is
  // built from a half-typed one.
  const found = useReply(
    getUserName,
    Regex.INDIAN_MOBILE_NUMBERS.test(mobile) && { param: url`=${mobile}`, loader: false },
  );
  const parent = textOf(found.reply?.data?.first_name);

  const submit = async (sent: Values) => {
    // A child sends the typed number of his parent, a parent his own; either goes out as a number,
    // not as text.
    const data = { dma_type: sent.dma_type, mobile: Number(isChild(sent) ? sent.mobile_no : partner.mobile) };
    const marked = ask(markParentChild, { param: url`${partner.id}`, data });
    if (!(await thenHere(marked, () => returnTo(paths.teamList)))) return false;
    close();
    dispatch(patchDmaFlow({ dmaId: partner.id, dmaCode: DmaStatus.PARENTCHILD }));
    return true;
  };

  const read = (label: string, value: string) => <TextField label={label} value={value} readOnly />;
  // Just the first word of the name is shown: '  First Last ' is trimmed, split at the space and
  // gives 'First'.
  const self = (
    <>
      {read('DMA Mobile Number', textOf(partner.mobile))}
      {read('DMA Name', textOf(partner.name).trim().split(/\s+/)[0] ?? '')}
    </>
  );

  return (
    <SheetForm
      form={form}
      fields={fields}
      notes={{ dma_type: dma_type === 'parent' && self, mobile_no: read('Parent Name *', parent) }}
      isComplete={values => (isChild(values) ? parent : textOf(partner.mobile)) !== ''}
      submit={submit}
      cancel={close}
    />
  );
}
