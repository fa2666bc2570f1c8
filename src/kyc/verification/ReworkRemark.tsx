/*
 * Asks for the remark that has to go with a tab sent back, in a sheet over the review. The form
 * demands a text of at most 100 characters and hands it to `sendBack`, whose boolean goes back to
 * the form as the result of the submit.
 */
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ofPartner } from '../../core/store/typedText';
import { useT } from '../../core/text/text';
import { escapeHtml, textOf } from '../../core/text/words';
import { SheetForm } from '../../ui/form/SheetForm';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';

interface RemarkProps {
  /** The tab that is sent back. */
  tab: string;
  /** Gives whether the remark was taken: a refused one stays to be sent again. */
  sendBack: (remark: string) => Promise<boolean>;
  close: () => void;
}

/** Nothing is sent back without a reason. */
export function ReworkRemark({ isOpen, ...remark }: RemarkProps & { isOpen: boolean }) {
  return (
    <SheetModal isOpen={isOpen} close={remark.close} size={0.45}>
      <Remark {...remark} />
    </SheetModal>
  );
}

const fields: readonly Field[] = [
  {
    name: 'rework_msg',
    kind: 'textarea',
    label: 'Add Comment. *',
    trim: true,
    maxLength: 100,
    rules: [required('Remark is Required.')],
  },
];

function Remark({ tab, sendBack, close }: RemarkProps) {
  const t = useT();
  // The tab is part of the name the form is kept under, so a remark begun for one tab doesn't turn
  // up in another.
  const form = useKeptForm(ofPartner(`remark ${tab}`), fields);
  // Escaped only on the way out: the field itself goes on holding the text as it was typed.
  const save = ({ rework_msg }: Values) => sendBack(escapeHtml(textOf(rework_msg)));
  return (
    <div className="stack">
      <h2>{t('Rework Required')}</h2>
      <SheetForm form={form} fields={fields} submit={save} cancel={close} />
    </div>
  );
}
