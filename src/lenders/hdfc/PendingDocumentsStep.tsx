/*
 * Lists the documents the bank still asks for and sends the uploaded ones back. The entries are
 * loaded first and turned into rows, and each row supplies both its fields and the function that
 * forms its answer. Submitting gathers these answers into one request, and a reply ends the form
 * with the application number. Partner and customer share the page, but for the customer the list
 * is empty.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { ask, askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { onCustomerPage } from '../../core/lead/customerPage';
import { getPendingDocuments, type PendingDocument, submitPendingDocuments } from '../../core/requests/lenders/hdfc';
import { lenderLogoPath } from '../../core/tables/lenderLogos';
import { useT } from '../../core/text/text';
import { FieldList } from '../../ui/form/FieldList';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { AfterLoad } from '../AfterLoad';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { endLenderForm } from '../saveLenderForm';
import { bankIds } from './bankRecord';
import { nothingPending, type PendingRow, pendingRows } from './pendingDocuments';
import '../../ui/form/FieldSections.css';

/**
 * The part of the ids that both requests need, so that documents are sent for the same application
 * they were asked for.
 */
const about = () => {
  const { lender_name, lead_application_id } = bankIds();
  return { lender_name, lead_application_id };
};

/** The bank asks the partner for missing documents, never the customer. */
async function findEntries(): Promise<{ entries: readonly PendingDocument[] } | undefined> {
  // An empty list rather than undefined: the page opens and says that nothing is pending, without
  // a request.
  if (onCustomerPage()) return { entries: [] };
  const reply = await askHere(getPendingDocuments, { data: about() });
  // No reply stays undefined, so a failed load isn't taken for an empty list.
  return reply && { entries: rowsIn(reply.data) };
}

/** What the bank still wants to see after it has got the application. */
export const PendingDocumentsStep = () => (
  <AfterLoad name="pending" load={findEntries}>
    {({ entries }) => <PendingDocuments entries={entries} />}
  </AfterLoad>
);

function PendingDocuments({ entries }: { entries: readonly PendingDocument[] }) {
  const rows = useMemo(() => pendingRows(entries), [entries]);
  const fields = useMemo(() => (rows.length ? rows.flatMap(row => row.fields) : [nothingPending]), [rows]);

  const submit = async (values: Values) => {
    const { application } = aboutNow();
    // One answer for each row, in the order shown. Without rows the list is empty.
    const data = { ...about(), document: rows.map(({ answer }) => answer(values)) };
    const reply = await ask(submitPendingDocuments, { data });
    // The form ends only on a reply. Without one the save reports false and the customer's or
    // partner's uploads are not treated as sent.
    if (reply)
      endLenderForm(application, { number: reply.data?.applicationId, image: lenderLogoPath(application.lender_name) });
    return Boolean(reply);
  };

  return (
    <LenderPage
      // What was uploaded for one list of documents must not turn up in the next.
      name={`pending ${rows.map(({ label }) => label).join()}`}
      fields={fields}
      save={submit}
      draft={false}
      proceedTitle="Submit"
      body={rows.length ? <PendingRows rows={rows} /> : <NoDataFound />}
    />
  );
}

function PendingRows({ rows }: { rows: readonly PendingRow[] }) {
  const t = useT();
  return (
    <div className="field-sections">
      {rows.map(({ label, remarks, fields }) => (
        <section key={fields[0]?.name} aria-label={label}>
          <h3>{t(label)}</h3>
          <FieldList fields={fields} />
          {remarks && <p className="small muted">{remarks}</p>}
        </section>
      ))}
    </div>
  );
}
