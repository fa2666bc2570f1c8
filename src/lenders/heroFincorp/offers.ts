import { isEmpty, type Values } from '../../core/base/values';
import { checkboxField, choiceField } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { isOn } from '../../core/text/numbers';
import { textOf, toLower } from '../../core/text/words';

/** An offer as the lender sends it: a month's rupees, and a year's per cent. */
type Offer = Partial<Record<(typeof terms)[number], Id>>;
const terms = ['Tenure', 'Estimated_EMI', 'Flat_Rate', 'IRR', 'Max_Loan_Amount'] as const;

/** "BS" offers go by the credit report, "NBS" by the income; "PRIME" ones are for the customers whom the lender likes best. */
export type Offers = Partial<Record<string, readonly Offer[]>>;

/** What the lender has decided, in the record of the application. */
interface Decision {
  prime_customer?: Id;
  bs_scorecard_decision?: string;
}

const decisionIn = (saved: Values) => saved.bre2CallbackDetails as Decision | undefined;
const isSalaried = (saved: Values) => saved.employment_type === 'Salaried';
const isPrime = (saved: Values) => isOn(decisionIn(saved)?.prime_customer);

/** Only whole offers count: the lender takes no other back. */
const offersOf = (offers: Offers, kind: unknown) =>
  rowsIn(offers[textOf(kind)]).filter(offer => terms.every(term => !isEmpty(offer?.[term])));

/** A customer whom the lender has refused an offer by his credit report has to show his bank account. */
const mustShowBank = (offers: Offers, saved: Values) =>
  toLower(decisionIn(saved)?.bs_scorecard_decision) === 'reject' && Array.isArray(offers.BS) && !offers.BS.length;

const kindsIn = (offers: Offers, saved: Values) =>
  [
    { id: 'BS', value: 'Bureau Surrogate' },
    { id: 'NBS', value: isSalaried(saved) ? 'Income' : 'Banking' },
    ...(isPrime(saved) ? [{ id: 'PRIME', value: 'Prime' }] : []),
  ].filter(({ id }) => offersOf(offers, id).length);

/** The least and the most that can be had of the offer chosen. */
export const boundsOf = ({ offer_type, max_loan_amount }: Values) =>
  [offer_type === 'PRIME' ? 500_000 : 100_000, Number(max_loan_amount)] as const;

/** The whole offer, until the user wants less. */
const choose = (offer?: Offer): Values => ({
  req_tenure: offer?.Tenure,
  emi_amount: offer?.Estimated_EMI,
  flat_rate: offer?.Flat_Rate,
  req_irr: offer?.IRR,
  max_loan_amount: offer?.Max_Loan_Amount,
  req_loan: offer?.Max_Loan_Amount,
});

const withTenure = (offers: readonly Offer[], tenure: unknown) =>
  offers.find(({ Tenure }) => textOf(Tenure) === textOf(tenure));

/** The offer that was chosen before, as far as it is still made; else the first one. */
export function firstChoice(offers: Offers, saved: Values): Values {
  const last = (saved.offerDetails ?? {}) as Values;
  const kinds = kindsIn(offers, saved);
  const kind = kinds.find(({ id }) => id === last.offer_type) ?? kinds[0];
  const known = kind?.id === last.offer_type && withTenure(offersOf(offers, kind?.id), last.req_tenure);
  const choice = { offer_type: kind?.id, ...choose(known || offersOf(offers, kind?.id)[0]) };
  const [least, most] = boundsOf(choice);
  const amount = Number(last.req_loan);
  return known && least <= amount && amount <= most ? { ...choice, req_loan: last.req_loan } : choice;
}

/** What the lender calls the program that an offer belongs to. */
function programOf(kind: unknown, saved: Values) {
  if (kind === 'NBS' && decisionIn(saved)) return isSalaried(saved) ? 'Income Program' : 'Banking Program';
  if (kind === 'PRIME' && isPrime(saved)) return isSalaried(saved) ? 'Salaried Prime' : 'SE Prime';
  return 'Bureau Surrogate';
}

/** What the lender gets of the choice. */
export const offerDetailsOf = (values: Values, saved: Values) => ({
  program_name: programOf(values.offer_type, saved),
  offer_type: values.offer_type,
  flat_rate: values.flat_rate,
  req_loan: values.req_loan,
  req_tenure: values.req_tenure,
  req_irr: values.req_irr,
  emi_amount: values.emi_amount,
  max_loan_amount: values.max_loan_amount,
});

/** A customer who shows his bank account may get more than what was offered at once. */
export const wantsMore = ({ is_more_offer }: Values) => is_more_offer === true;
const takesOffer = (values: Values) => !wantsMore(values);

const chosen = (name: string, called: string): Field => ({
  name,
  kind: 'hidden',
  label: '',
  when: takesOffer,
  rules: [required(`${called} is required`)],
});

const bankingWays = [
  { id: 'AA', value: 'Account Aggregator' },
  { id: 'NPPL', value: 'Net Banking / Upload 6 Months Bank Statement' },
];

export function offerFields(offers: Offers, saved: Values, months: string) {
  const kinds = kindsIn(offers, saved);
  const tenures = new Set(kinds.flatMap(({ id }) => offersOf(offers, id).map(({ Tenure }) => textOf(Tenure))));
  return {
    more: checkboxField('is_more_offer', 'Do you want to get highest loan amount?', {
      start: () => mustShowBank(offers, saved),
      readOnly: mustShowBank(offers, saved),
    }),
    way: choiceField('is_aa_or_nppl', 'Select the banking option *', bankingWays, {
      kind: 'radio',
      missing: 'Banking Type is required',
      when: wantsMore,
    }),
    kind: choiceField('offer_type', 'Offer Types', kinds, {
      kind: 'radio',
      missing: 'Offer Type is required',
      when: takesOffer,
      brings: kind => choose(offersOf(offers, kind)[0]),
    }),
    tenure: choiceField(
      'req_tenure',
      'Tenure',
      [...tenures].map(id => ({ id, value: `${id} ${months}` })),
      {
        when: takesOffer,
        offers: ({ id }, { offer_type }) => Boolean(withTenure(offersOf(offers, offer_type), id)),
        brings: (tenure, { offer_type }) => choose(withTenure(offersOf(offers, offer_type), tenure)),
      },
    ),
    flatRate: chosen('flat_rate', 'Interest'),
    amount: chosen('req_loan', 'Loan amount'),
    instalment: chosen('emi_amount', 'EMI'),
    rate: chosen('req_irr', 'IRR'),
    most: chosen('max_loan_amount', 'Max Loan Amount'),
  };
}
