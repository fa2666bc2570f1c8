import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { fetchLenderIndustries, fetchLenderSubIndustries } from '../../core/requests/lenders/shared';
import { textOf } from '../../core/text/words';
import { fieldStep } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { consentTime } from './consentTime';

export const code = 'abfl_bl';

const industries = optionsOf(fetchLenderIndustries, () => ({ param: url`?lender_name=${code}` }), 'industry_name');
const subIndustries = optionsOf(
  fetchLenderSubIndustries,
  ({ industry }) => ({ param: url`?industry_name=${textOf(industry)}&lender_name=${code}` }),
  'sub_industry_name',
);
const natures = lenderList('ABFL_NATURE_OF_BUSINESS', 'value');

/** With these the lender takes the applicant up, and gives him a number. */
export const business = fieldStep({
  code,
  fields: [
    choiceField('industry', 'Industry *', industries),
    choiceField('sub_industry', 'Sub Industry *', subIndustries, { optionsBy: ['industry'] }),
    choiceField('nature_of_business', 'Nature Of Business *', natures),
    consentTime,
  ],
  next: 'step2',
  sends: (_, __, isDraft) => ({ isNewLead: !isDraft }),
  refusal: ({ error }) => {
    const [first] = rowsIn(error?.data?.errors);
    return first?.field && first.message ? `${first.field} ${first.message}` : undefined;
  },
});
