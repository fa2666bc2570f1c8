/*
 * Shows the four blacklisting values of a partner, then the earlier rounds from his history, and
 * below them, for the BUH role, a form with one reason field and two buttons. Both buttons work on
 * the same kept form: each submits it with its own target status, and the typed reason goes along
 * in the request body. The form is a component of its own, so its hooks run just where the role
 * check lets it be mounted.
 */
import { returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { maxLength, required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout } from '../../core/records/partner';
import { updateDmaStatus } from '../../core/requests/teams';
import { useRole } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { asTyped } from '../../core/text/words';
import { FieldRow } from '../../ui/form/FieldRow';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { FormContext, useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { HistoryEntry } from '../../ui/parts/leads/HistoryEntry';

/**
 * Accepting needs a reason as much as rejecting does, since both buttons submit this field. A text
 * of 31 characters breaks the length rule, one of 30 passes.
 */
const reason: Field = {
  name: 'remark',
  kind: 'textarea',
  label: 'BUH Reason *',
  trim: true,
  rules: [required('Please Enter Reason'), maxLength(30, 'Maximum Length Exceeded')],
};
/**
 * Built once outside the component, so the form gets the same array at each render.
 */
const fields = [reason];

interface BlacklistCardProps {
  dmaId: Id;
  about: DmaAbout;
}

/** Why a partner was blacklisted, and for business heads the decision whether he stays so. */
export function BlacklistCard({ dmaId, about }: BlacklistCardProps) {
  const t = useT();
  const mayDecide = useRole() === Role.BUH;
  // Because reverse works in place, the spread makes a copy first and leaves the array from rowsIn
  // in its order. Entries a, b, c are shown as c, b, a.
  const before = [...rowsIn(about.blacklistedUserHistory)].reverse();
  const or = (value: unknown) => asTyped(value) || 'NA';
  return (
    <>
      <ReadCard
        title="Blacklisted DMA Info"
        rows={[
          { label: 'Blacklisted By', value: or(about.blacklisted_by) },
          { label: 'Blacklisted At', value: or(about.blacklisted_at) },
          { label: 'Blacklisted Remark', value: or(about.blacklisted_remark) },
          { label: 'Blacklisted Approval reason', value: or(about.blacklisted_approval_reason) },
        ]}
      />
      {before.length > 0 && (
        <section className="card stack">
          <h3>{t('BUH Remarks')}</h3>
          {before.map(({ blacklisted_remark, blacklisted_by, blacklisted_at }, at) => (
            <HistoryEntry
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
              key={at}
              title={blacklisted_remark}
              made={[`${t('Rejected By')} ${asTyped(blacklisted_by)}`, blacklisted_at]}
            />
          ))}
        </section>
      )}
      {mayDecide && <Decision dmaId={dmaId} />}
    </>
  );
}

function Decision({ dmaId }: { dmaId: Id }) {
  const form = useKeptForm(ofPartner('blacklisted'), fields);

  // Binds a status and returns the click handler, so one body serves both buttons.
  const decide = (status: DmaStatus) => () =>
    form.submit(async ({ remark }: Values) => {
      // The status travels in the query and the remark in the body: for dmaId 7 the address part
      // begins with 7?status=.
      const saving = ask(updateDmaStatus, { param: url`${dmaId}?status=${status}`, data: { remark } });
      return Boolean(await thenHere(saving, () => returnTo(paths.teamList)));
    });

  return (
    <FormContext value={form}>
      <section className="card stack">
        <FieldRow field={reason} />
        <div className="button-row">
          <DecisionButton title="Accept" decide={decide(DmaStatus.KYC)} />
          <DecisionButton title="Reject" decide={decide(DmaStatus.BLACKLISTEDFIRM)} />
        </div>
      </section>
    </FormContext>
  );
}

function DecisionButton({ title, decide }: { title: string; decide: () => void }) {
  const { form } = useFormPart();
  // With no errors the length is 0 and the button is ready; an empty remark breaks the required
  // rule and disables it, and onRefused then points the form at remark.
  const ready = useFormValue(() => !Object.keys(form.errors()).length);
  return (
    <CooldownButton
      fill="outline"
      title={title}
      disabled={!ready}
      onRefused={() => form.show(['remark'])}
      onClick={decide}
    />
  );
}
