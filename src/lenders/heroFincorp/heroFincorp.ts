/*
 * Puts the lender's form together for personal loans: two steps of fields, then OfferStep for the
 * offers. What personalAndBank keeps of the reply is the saved record that the offers are later
 * read against.
 */
import type { Reply } from '../../core/http/createApiThunk';
import type { SaveReply } from '../../core/requests/lenderForms';
import { ProductCategory } from '../../core/tables/products';
import { fieldStep, type LenderForm, stepBefore } from '../lenderForm';
import { code, HeroFincorpEmploymentFields, HeroFincorpPersonalBankFields } from './fields';
import { OfferStep } from './OfferStep';

const refusal = ({ message }: Reply<SaveReply>) => message;

const employment = fieldStep({
  code,
  fields: HeroFincorpEmploymentFields,
  next: 'step2',
  sends: () => ({ isNewLead: undefined }),
  refusal,
  proceedTitle: 'Save & Continue',
});

/** With these answers the lender takes the application. Its own record of it has what it decided, and the form goes on by that. */
const personalAndBank = fieldStep({
  code,
  fields: HeroFincorpPersonalBankFields,
  next: 'step3',
  sends: ({ user }, _, isDraft) => ({ isNewLead: !isDraft, user_id: user.userId }),
  // The status is emptied after the spread, so it wins over the one in the reply. Left at
  // "waiting" or "failed", it would make findOffers save the offers again before showing them.
  keeps: ({ data, body }, sent) => ({
    lender_spf_details: {
      ...(data?.lender_spf_details ?? body?.lender_spf_details ?? sent),
      api_current_status: '',
    },
  }),
  refusal,
});

const heroFincorp: LenderForm = {
  title: 'Hero FinCorp Specific Form',
  // Any other category gets no steps.
  steps: category => (category === ProductCategory.PERSONAL_LOAN ? [employment, personalAndBank, OfferStep] : []),
  back: stepBefore,
};

export default heroFincorp;
