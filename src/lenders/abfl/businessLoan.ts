/*
 * Describes the first step of the business loan, whose answers are saved with a hidden time of
 * consent. The later steps of this loan take the lender's code from here.
 */
import { choiceField } from '../../core/form/blocks/choice';
import { rowsIn } from '../../core/http/rowsIn';
import { fieldStep } from '../lenderForm';
import { industryFields, lenderList } from '../lenderLists';
import { consentTime } from './consentTime';

export const code = 'abfl_bl';

/** With these answers the lender takes the applicant up, and gives him a number. */
export const business = fieldStep({
  code,
  fields: [
    ...industryFields(code, 'sub_industry_name'),
    choiceField('nature_of_business', 'Nature Of Business *', lenderList('ABFL_NATURE_OF_BUSINESS', 'value')),
    consentTime,
  ],
  next: 'step2',
  sends: (_, __, isDraft) => ({ isNewLead: !isDraft }),
  refusal: ({ error }) => {
    // One error is told at a time, and only if it has both a field and a message.
    const [first] = rowsIn(error?.data?.errors);
    return first?.field && first.message ? `${first.field} ${first.message}` : undefined;
  },
});
