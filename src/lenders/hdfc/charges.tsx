/*
 * Supplies the wording of a loan's charges: rows of a label with its value, and the notes that go
 * with them. The caller gives amount and tenure as ready texts, which go into the first two rows
 * unchanged, so "5,00,000" reads "Rs. 5,00,000". The other rows are fixed. A value is plain text
 * or, where it takes several paragraphs, elements, so whoever shows the rows must be able to
 * render both.
 */
import type { ReactNode } from 'react';

/**
 * Takes the place of three figures that the rows don't give: interest rate, EMI amount and
 * processing fees.
 */
const byMail = 'It will be shared by personal email';
/**
 * Closes both lists of premature closure charges. The rows for returned payments, delayed
 * instalments, mode change and rebooking word their taxes themselves, so a change here doesn't
 * reach them.
 */
const taxes = 'Government taxes and levies are charged on top.';

/**
 * Each text is its own React key, so the texts of one call must differ. The tax sentence may come
 * back in another call, since that makes a separate list.
 */
const lines = (...texts: string[]) => texts.map(text => <p key={text}>{text}</p>);

/** A row without a value is a heading. */
export const charges = (amount: string, months: string): readonly (readonly [label: string, value?: ReactNode])[] => [
  ['* Applied Loan amount (in Rupees)', `Rs. ${amount}`],
  ['* Applied Loan Tenure (in months)', `${months} Months`],
  ['Instalment Frequenecy', 'Monthly'],
  ['EMI scheme (Advance / Arrears)', 'Arrear'],
  ['* Interest Rate (Fixed Rate) (on monthly reducing balance)', byMail],
  ['* EMI Amount (in Rs.)', byMail],
  ['Charges : All Charges are non-refundable & applicable post disbursmeent of loan'],
  ['* Processing Fees + Govt Taxes and levies', byMail],
  [
    'Premature closure charges for full payment, on the principal outstanding, after the cooling-off period of 03 days from disbursement',
    lines(
      'Up to 24 EMIs repaid: 4% of the principal outstanding',
      'After 24 and up to 36 EMIs: 3%',
      'After 36 EMIs: 2%',
      taxes,
    ),
  ],
  [
    'Premature closure charges for partial premature closure, on the part-payment amount',
    lines(
      'Partial closure is allowed after the first EMI.',
      'After 1 and up to 24 EMIs: 4% of the part-payment',
      'After 24 and up to 36 EMIs: 3%',
      'After 36 EMIs: 2%',
      taxes,
    ),
  ],
  ['Payment return charges, for a dishonoured payment', 'Rs 450 per instance Plus applicable government taxes'],
  ['Stamp Duty And Other Statutory Charges', 'As per applicable laws of the state'],
  ['Delayed instalment payment charge', '18% p.a plus applicable government taxes on overdue instalment amount'],
  ['Legal/Incidental Charges', 'At actuals'],
  [
    'Amortization Schedule Charges',
    lines('Rs 50/- per instance for Physical copy.', 'Customer can also download from website free of cost.'),
  ],
  [
    'Repayment mode change charges (Other than from cheque to SI/NACH/other digital modes)',
    'Rs. 500/- + applicable government taxes',
  ],
  [
    'Loan Cancellation And Rebooking Charges',
    <>
      <b>Loan cancellation Charges:</b>
      <p>
        A loan can be cancelled within the cooling-off period of 03 days from disbursement. The customer bears the
        interest from disbursement to cancellation. Processing fee, stamp duty, statutory charges and GST are not
        refunded.
      </p>
      <b>Rebooking Charges-</b>
      <p>Rs. 1000/- + applicable government taxes</p>
    </>,
  ],
  ['Date on which annual outstanding balance statement will be issued', '31st May'],
  [
    'GAP Interest related information/details',
    'Gap interest is deducted from the disbursed amount when more than 30/31 days lie between the disbursal and the start of the EMIs.',
  ],
  ['Cooling off/look-up period during which borrower shall not be charged any penalty on prepayment of loan', '3 Days'],
];

/**
 * The first note explains the star that five of the labels above begin with. Whoever adds or
 * removes a star changes what that note covers.
 */
export const notes = [
  'The values marked with * are indicative. They are based on the details given with the application, and may change with the loan amount, the tenure or the information available at sanction.',
  '10% discount to senior citizens on all the fees & service charges',
  'Government taxes and levies are charged over and above the fees. Sanction and disbursal are at the sole discretion of HDFC Bank Ltd.',
];
