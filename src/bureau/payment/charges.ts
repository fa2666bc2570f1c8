/*
 * Works out what a payment's order says: who pays, how much, and which tax is in it. Payer, user's
 * number and charges are merged into one flat object, which the payment page shows and checks
 * field by field, and pay sends whole. Nothing is requested or stored here, so the same arguments
 * give the same details.
 */
import type { Values } from '../../core/base/values';
import { mobileField } from '../../core/form/blocks/mobile';
import { emailField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches } from '../../core/form/rules';
import type { Purpose } from '../../core/payments/keptPayment';
import type { BureauCheck } from '../../core/records/bureau';
import type { LeadFlowData } from '../../core/records/lead';
import type { UsersState } from '../../core/store/users';
import { gstType } from '../../core/tables/bureau';
import { Regex } from '../../core/tables/patterns';
import { textOf, toLower } from '../../core/text/words';
import { customerPan } from '../check/customer';

/** These fields are shown, not typed: with one that is wrong, nobody can pay. */
export const PaymentDetailsFields: readonly Field[] = [
  textField('customer_name', 'Customer Name *', {
    missing: 'Aadhaar Name is required',
    formats: [matches(Regex.FULLNAME, 'Please Enter Valid Name')],
  }),
  customerPan('customer_pan', 'Customer PAN'),
  mobileField('customer_mobile', 'Customer Mobile *'),
  mobileField('user_contact_no', 'Assignee Mobile Number *'),
  emailField('username'),
  textField('cibil_report_charges', 'Charges in ₹ *', { optional: true }),
];

/**
 * The result is still in rupees, rounded to two decimals. NaN stays NaN, so an unknown charge
 * can't turn into a sum.
 */
const toPaise = (rupees: number) => Math.round(rupees * 100) / 100;

/** Of what an e-sign costs, the tax is fixed. */
const esignTax = 90;

interface Payer {
  users: UsersState;
  check?: BureauCheck;
  lead?: LeadFlowData;
  /** The user's own registration, for an e-sign. */
  registration?: Values;
}

function chargesFor(charged: Purpose['charged'], { users, check }: Payer) {
  const { homepage, user_details } = users;
  const given = charged === 'digio' ? homepage?.digio_charges : homepage?.cibil_report_charges;
  // Number('') is 0, which would pass for a price; NaN keeps Pay Now disabled instead.
  const charges = textOf(given) === '' ? Number.NaN : Number(given);
  // A report's tax comes on top: 499 and 89.82 make 588.82. An e-sign's is only stated: of 500 the
  // amount stays 500.
  const tax = charged === 'digio' ? esignTax : (18 * charges) / 100;
  // Type 2 means both states are the same, whatever their case: CGST and SGST then take half the
  // tax each, else IGST takes it whole. Two unknown states don't count as the same.
  const isSplit = gstType(toLower(user_details?.state), toLower(check?.checkScoreBody?.state)) === 2;
  return {
    cibil_report_charges: charges,
    amount: charged === 'digio' ? charges : toPaise(charges + tax),
    CGST: isSplit ? toPaise(tax / 2) : 0,
    SGST: isSplit ? toPaise(tax / 2) : 0,
    IGST: isSplit ? 0 : toPaise(tax),
  };
}

function payerOf(charged: Purpose['charged'], { users, check, lead, registration }: Payer) {
  // The customer who is checked; a lead that stands beside the check may be another's.
  const { checkScoreBody: body = lead ?? {} } = check ?? {};
  if (charged === 'digio')
    return {
      customer_name: textOf(registration?.assignee_name),
      customer_pan: textOf(registration?.pan_value),
      customer_mobile: textOf(registration?.mobile_no) || textOf(users.user_details?.mobile),
      username: textOf(registration?.email),
    };
  // The PAN is called pan in a check's body but pan_no in a lead, and body may be either. The lead
  // replaces a missing body only as a whole; just the mobile number has a fallback of its own.
  return {
    customer_name: textOf(body.first_name),
    customer_pan: textOf(body.pan) || textOf(body.pan_no),
    customer_mobile: textOf(body.mobile_no) || textOf(lead?.leadMobile),
    username: textOf(body.email),
  };
}

/** All that the order says. Charges that nobody has told are no number. */
export const paymentDetails = (charged: Purpose['charged'], payer: Payer) => ({
  ...payerOf(charged, payer),
  user_contact_no: textOf(payer.users.user_details?.mobile),
  ...chargesFor(charged, payer),
});

export type PaymentDetails = ReturnType<typeof paymentDetails>;
