/*
 * Shows what the lender of the application selected first in the store has sanctioned and paid
 * out, with a timeline of the payments. One reply from getDisbursals feeds both body and footer:
 * the body waits for it through Awaited, while the footer reads the same answer to decide whether
 * another payment may be added. Adding one hands the number of timeline rows to the form, whose
 * recordPayment compares it with what the server then holds. Both ways back to the lead run
 * through toDetails.
 */
import { go, returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import { getDisbursals } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { rupees } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { capitalizeWord, textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { Table } from '../../ui/kit/page/Table';
import { LenderLogo } from '../../ui/parts/LenderLogo';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import type { PaymentsSeen } from './recordPayment';

/** What an application's lender has sanctioned and paid out so far. */
export default function DisbursementDetailsScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { lead_id, lender_id } = useAppSelector(state => state.lead.selectedLender?.[0]) ?? {};
  // Lead 7 with lender 503 asks for `/7/503`, the same param that findPaid builds when a payment
  // is about to be sent.
  const answer = useReply(getDisbursals, { param: url`/${lead_id}/${lender_id}` });

  // The header's back button works out its path from the store at the moment of the tap; the
  // footer's button has a fixed one.
  const toDetails = (path: string) => {
    returnTo(path);
    dispatch(patchLeadFlow({ showDisbursed: true }));
  };

  // With 2 rows shown and 3 found later, recordPayment holds back a new payment if one of the same
  // amount is among them. Without `seen` it would count from 0 and do so even for payments that
  // the user has just looked at.
  const add = () => {
    const state: PaymentsSeen = { seen: rowsIn(answer.reply?.data?.time_line).length };
    go(paths.sanctionDisbursement, { state });
  };

  // The button for adding waits for a reply, since the count in `seen` comes from it, and stays
  // away once full_disbursement is set.
  return (
    <Page
      className="ground"
      header={<PageHeader name="Disbursement Details" back={() => toDetails(leadDetailsPath(store.getState()))} />}
      footer={
        <>
          <CooldownButton fill="outline" title="Go to Details" onClick={() => toDetails(paths.leadDetails)} />
          {!answer.waiting && answer.reply && !answer.reply.data?.full_disbursement && (
            <CooldownButton title="Add Disbursement" onClick={add} />
          )}
        </>
      }
    >
      <Awaited answer={answer}>
        {({ data = {} }) => {
          // The position serves as the row's key, because two payments may share date, type and
          // amount.
          const payments = rowsIn(data.time_line).map((payment, at) => ({ ...payment, at }));
          return (
            <div className="stack narrow">
              <section className="card stack">
                <div className="row">
                  <LenderLogo name={textOf(data.lender_icon) || data.lender_name} />
                  <h2>{textOf(data.lender_name)}</h2>
                </div>
                <ReadLine label="Bank App. No.">{textOf(data.bank_app_no)}</ReadLine>
                <ReadLine label="LAN">{textOf(data.lan)}</ReadLine>
                <ReadLine label="Sanctioned Amount">{rupees(data.sanctioned_amount)}</ReadLine>
                <ReadLine label="Total Amount Disbursed">{rupees(data.total_amount_disbursed)}</ReadLine>
              </section>
              <h3>{t('Timeline')}</h3>
              {payments.length ? (
                <Table
                  columns={[
                    {
                      title: 'Date',
                      cell: ({ date, disbursement_type }) => (
                        <>
                          {formatDate(date, 'dd mmm yyyy')}
                          <small>{t(capitalizeWord(disbursement_type))}</small>
                        </>
                      ),
                    },
                    {
                      title: 'Amount',
                      isNumber: true,
                      // final_disbursement steps in when the other amount is missing, empty or the
                      // number 0. findPaid reads amounts by the same rule, so the table and the
                      // check for repeated payments agree.
                      cell: ({ disbursement_amount, final_disbursement }) =>
                        rupees(disbursement_amount || final_disbursement),
                    },
                  ]}
                  rows={payments}
                  keyOf={({ at }) => at}
                />
              ) : (
                <NoDataFound />
              )}
            </div>
          );
        }}
      </Awaited>
    </Page>
  );
}
