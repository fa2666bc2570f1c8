/*
 * Shows a modal with a template to download and the upload fields that fit the holdings kept in
 * the store. Each spreadsheet is sent by its own field when it is chosen, so the Submit button
 * sends nothing itself and only calls done.
 */
import { useMemo } from 'react';
import { settings } from '../../core/settings';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { FieldList } from '../../ui/form/FieldList';
import { type FieldForm, useFieldForm } from '../../ui/form/useFieldForm';
import { FormContext, useFormValue } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { sheetFields } from './holdings';

interface HoldingsSheetProps {
  isOpen: boolean;
  close: () => void;
  /** Called when all chosen files are with the CRM. */
  done: () => void;
}

/** Takes one spreadsheet for each kind of holding. */
export const HoldingsSheet = ({ isOpen, close, done }: HoldingsSheetProps) => (
  <SheetModal isOpen={isOpen} close={close} title="Manual Upload">
    <Sheets done={done} />
  </SheetModal>
);

function Sheets({ done }: Pick<HoldingsSheetProps, 'done'>) {
  const t = useT();
  const holdings = useAppSelector(state => textOf(state.lead.leadFlowData?.currentHoldings));
  // Keeps the same field list until the holdings change. For "mf" it holds the format chips, the
  // mutual fund sheet and the portfolio statement, which shows only when the format is not excel.
  const fields = useMemo(() => sheetFields(holdings), [holdings]);
  const form = useFieldForm(fields);
  return (
    <FormContext value={form}>
      <div className="stack">
        <a className="button outline" href={settings.HOLDINGS_TEMPLATE_URL} target="_blank" rel="noopener">
          {t('Download Template')}
        </a>
        <FieldList fields={fields} />
        <SubmitButton form={form} done={done} />
      </div>
    </FormContext>
  );
}

function SubmitButton({ form, done }: { form: FieldForm; done: () => void }) {
  // Ready means that no field has an error left, so a required sheet that is missing keeps the
  // button disabled.
  const ready = useFormValue(() => !Object.keys(form.errors()).length);
  return <CooldownButton expand="block" title="Submit" disabled={!ready} onClick={done} />;
}
