/*
 * Shows the charges of a loan and, on Proceed, sends the application to the bank. The submission
 * first finds the IP address, then saves the form, then ends it with the bank's lead id or by
 * refusal. An application that already has a number skips all this and is ended again with that
 * number as the page is entered. The steps share their data through the current lender form, read
 * afresh at submission.
 */
import { useState } from 'react';
import { settings } from '../../core/settings';
import { formatIndianNumber } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { useEnter } from '../../ui/screens/ScreenStack';
import { aboutNow } from '../lenderForm';
import { endByRefusal, endLenderForm, saveLenderForm } from '../saveLenderForm';
import { code } from './bankRecord';
import { charges, notes } from './charges';
import { findIpAddress } from './ipAddress';
import { applicationIdIn } from './outcome';
import { PageLink } from './outsidePages';
import '../../ui/kit/page/Table.css';
import './ChargesStep.css';

/** Hands the application to the bank. */
async function submit() {
  const { application } = aboutNow();
  // Comes before the save because the address is the one value sent. Without it the function stops
  // here, nothing is saved and the button is freed for another try.
  const ip_address = await findIpAddress();
  if (!ip_address) return;
  const reply = await saveLenderForm({ code, values: { ip_address } });
  // A missing reply is handled like one with a falsy status: both end by refusal.
  if (reply?.status) endLenderForm(application, { number: textOf(reply.body?.lender_lead_id) });
  else endByRefusal(application, reply);
}

/** What the loan will cost, before the customer asks for it. */
export function ChargesStep() {
  const t = useT();
  const { application, form, lead, saved } = aboutNow();
  // Whoever opens his link again has handed the application over, and would do so twice.
  const number = applicationIdIn(form);
  useEnter(() => {
    if (number) endLenderForm(application, { number });
  });
  const [busy, setBusy] = useState(false);
  // The button stays disabled until the whole submission is over, so a second click can't start
  // another one meanwhile.
  const proceed = async () => {
    setBusy(true);
    await submit();
    setBusy(false);
  };
  // Stands after the hooks, because React needs the same hooks in the same order on each render.
  if (number) return null;
  // A missing or unreadable amount gives NaN, which `|| 0` turns into 0 before formatting.
  const rows = charges(formatIndianNumber(Number(lead.loan_amount) || 0) ?? '', textOf(saved.req_tenure));
  return (
    <Page footer={<CooldownButton expand="block" title="Proceed" disabled={busy} onClick={proceed} />}>
      <div className="stack">
        <h2>{t('Loan Details and Schedule of Charges')}</h2>
        <div className="card table-card">
          <table className="table charges">
            <tbody>
              {rows.map(([label, value]) => (
                <tr key={label}>
                  {value ? (
                    <>
                      <td>{t(label)}</td>
                      <td>{value}</td>
                    </>
                  ) : (
                    <th colSpan={2}>{t(label)}</th>
                  )}
                </tr>
              ))}
            </tbody>
          </table>
        </div>
        <ul className="charges-notes small">
          {notes.map(note => (
            <li key={note}>{note}</li>
          ))}
          <li>
            <PageLink to={settings.HDFC_WEBSITE_URL}>Visit</PageLink> the bank’s website: the detailed fees of each loan
            product, and their changes, are published there.
          </li>
        </ul>
      </div>
    </Page>
  );
}
