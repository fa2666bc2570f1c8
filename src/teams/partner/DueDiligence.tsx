/*
 * Holds two sheet forms that post to the same request: one asks whether due diligence is to begin,
 * the other records its outcome. Both take the same course: send, move on through thenHere, close
 * the sheet, then patch the partner's tag in dmaFlow where there is a new one. A failed send
 * returns false before any of the last steps, so the sheet stays open and the flow keeps its tag.
 */
import { go, returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { maxLength, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { recordDueDiligence } from '../../core/requests/teams';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { capitalizeFirst, textOf } from '../../core/text/words';
import { SheetForm } from '../../ui/form/SheetForm';
import { useKeptForm } from '../../ui/form/useFieldForm';

/**
 * The key of each entry becomes the id that is sent and the value its label. Object.entries keeps
 * the written order of such keys, so yes stands before no.
 */
const choice = (name: string, label: string, choices: Record<string, string>): Field => ({
  name,
  kind: 'radio',
  label,
  options: Object.entries(choices).map(([id, value]) => ({ id, value })),
  rules: [required('Please choose one of this options.')],
});

const initiating = [choice('flag', 'Are you initiating due diligence for this DMA?', { yes: 'Yes', no: 'No' })];

const isNegative = ({ flag }: Values) => flag === 'negative';
/**
 * Two of the three negative answers call for a remark; 'no', labelled 'Continue with Negative',
 * does not.
 */
const needsRemark = (values: Values) =>
  isNegative(values) && (values.sub_flag === 'Blacklist' || values.sub_flag === 'Reject');

/**
 * The fields unfold one after another: positive shows the status alone, negative adds sub_flag,
 * and Blacklist or Reject there adds the remark.
 */
const recording: Field[] = [
  {
    ...choice('flag', 'Due Diligence Status?', { positive: 'Positive', negative: 'Negative' }),
    // What was chosen below the other status says nothing of this one.
    brings: () => ({ sub_flag: undefined, remark: undefined }),
  },
  {
    ...choice('sub_flag', 'Negative', { Blacklist: 'Blacklist', no: 'Continue with Negative', Reject: 'Reject' }),
    when: isNegative,
  },
  {
    name: 'remark',
    kind: 'textarea',
    label: 'Add Remark *',
    trim: true,
    when: needsRemark,
    rules: [required('Remark is Required.'), maxLength(30, 'Maximum Length Exceeded')],
  },
];

const seePayout = () => go(paths.proposedPayoutReview, { replace: true });

interface DueDiligenceProps {
  dmaId: Id;
  close: () => void;
}

export function InitiateDueDiligence({ dmaId, close }: DueDiligenceProps) {
  const dispatch = useAppDispatch();
  const form = useKeptForm(ofPartner('initiate due diligence'), initiating);

  const submit = async ({ flag }: Values) => {
    // For dmaId 7 and the answer yes, the address part is 7?flag=yes.
    const saving = ask(recordDueDiligence, { param: url`${dmaId}?flag=${textOf(flag)}` });
    if (!(await thenHere(saving, () => (flag === 'no' ? seePayout() : returnTo(paths.teamList))))) return false;
    close();
    // Only a no has a new tag to store here; after a yes the flow keeps the one it had.
    if (flag === 'no') dispatch(patchDmaFlow({ dmaId, dmaTag: 'Due Diligence Not Initiated' }));
    return true;
  };

  return <SheetForm asks form={form} fields={initiating} submit={submit} />;
}

export function RecordDueDiligence({ dmaId, close }: DueDiligenceProps) {
  const dispatch = useAppDispatch();
  const form = useKeptForm(ofPartner('due diligence'), recording);

  // When the remark field was not asked for its value is undefined, and the default sends an empty
  // text in its place.
  const submit = async ({ flag, sub_flag, remark = '' }: Values) => {
    const param = url`${dmaId}?flag=${textOf(flag)}&sub_flag=${textOf(sub_flag)}`;
    const saving = ask(recordDueDiligence, { param, data: { remark } });
    const reply = await thenHere(saving, () => (sub_flag === 'no' ? seePayout() : returnTo(paths.teams)));
    if (!reply) return false;
    showToast({ type: 'success', message: textOf(reply.Data?.tag) });
    close();
    // The flag gives the tag: positive becomes 'Positive Profile'.
    dispatch(patchDmaFlow({ dmaId, dmaTag: `${capitalizeFirst(textOf(flag))} Profile` }));
    return true;
  };

  return <SheetForm asks form={form} fields={recording} submit={submit} />;
}
