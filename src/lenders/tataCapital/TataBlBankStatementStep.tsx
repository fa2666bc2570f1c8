import { useState } from 'react';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { accepted } from '../../core/form/rules';
import { askHere } from '../../core/http/ask';
import { fetchTataBlBankStatementStatus, fetchTataBlBankStatementUrl } from '../../core/requests/lenders/tataCapital';
import { BusyDots } from '../../ui/kit/page/Busy';
import { useAfter } from '../../ui/screens/useAfter';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { endByRefusal, openLenderStep, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import { Connect } from '../visit/ConnectPage';
import { forgetReturn, returnAddress, visitLender } from '../visit/visitLender';
import { code } from './businessLoan';

/** The lender needs so long to read a statement. */
const readingTime = 10_000;

/** Keeps Proceed grey until the lender has a statement that it can use. */
const fields: Field[] = [{ name: 'isValid', kind: 'hidden', label: '', rules: [accepted('')] }];

/** What the lender has read by now. */
async function askForStatement(): Promise<Values | undefined> {
  const { application, form } = aboutNow();
  const data = { lead_spf_detail_id: form.lead_spf_detail_id, lender_name: code };
  const reply = await askHere(fetchTataBlBankStatementStatus, { data });
  const { application_id, isValid } = reply?.data ?? {};
  const { saved } = aboutNow();
  if (application_id) patchLenderForm(application, { lender_spf_details: { ...saved, application_id } });
  return reply && { isValid: Boolean(isValid) };
}

/** Shows the lender's page where the customer connects his bank; gives whether he is back from it. */
async function connect() {
  const { application, form } = aboutNow();
  const data = {
    lead_spf_detail_id: form.lead_spf_detail_id,
    lender_name: code,
    sourceSystemURL: returnAddress(),
  };
  const reply = await askHere(fetchTataBlBankStatementUrl, { data, refusals: true });
  const page = reply?.status && reply.data?.redirectUrl;
  if (page) return (await visitLender(page)) !== 'left';
  endByRefusal(application, reply);
  return false;
}

async function goOn() {
  const { application } = aboutNow();
  const reply = await saveLenderForm({ code, next: 'step4', values: {}, more: { isNewLead: undefined } });
  if (!reply?.status) return false;
  openLenderStep(application, 'step4');
  forgetReturn();
  return true;
}

/** Asks the lender once, and says that this takes a while. */
function Reading({ tell }: { tell: (statement: Values) => void }) {
  const [isOver, setOver] = useState(false);
  const look = async () => {
    const statement = await askForStatement();
    setOver(true);
    if (statement) tell(statement);
  };
  useAfter(readingTime, look);
  return isOver ? null : <BusyDots />;
}

/** The customer lets the lender see his bank account. */
export function TataBlBankStatementStep() {
  const [visits, setVisits] = useState(0);
  const [statement, setStatement] = useState<Values>({});
  const visit = async () => {
    if (await connect()) setVisits(visits + 1);
  };

  return (
    <LenderPage name="step3" fields={fields} record={statement} save={goOn} draft={false}>
      <Connect
        text="Connect your bank statement to get the highest possible loan amount"
        ways={[['document', 'Bank Statement', visit]]}
      />
      <Reading key={visits} tell={setStatement} />
    </LenderPage>
  );
}
