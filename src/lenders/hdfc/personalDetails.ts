import { choiceField } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Option } from '../../core/records/common';
import { getCommonFields } from '../../core/requests/lenderForms';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { asStored, fieldStep } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { code } from './bankRecord';

const maritalStatuses = lenderList('HDFCPLBL_MARITAL_STATUS');
const months = lenderList('HDFCPLBL_TENURE', 'value');

const tenures = async () => (await months({}))?.sort((one, other) => Number(one.value) - Number(other.value));

interface Found {
  /** Asked for already, to find the one that the lead is known to have. */
  statuses?: readonly Option[];
  marital_status?: Option['id'];
}

/** What the form does without, should it not come. */
async function findMaritalStatus(leadId: unknown): Promise<Found> {
  const [known, statuses] = await Promise.all([
    askHere(getCommonFields, { param: url`/${textOf(leadId)}`, loader: false }),
    maritalStatuses({}),
  ]);
  const label = textOf(known?.data?.marital_status);
  return { statuses, marital_status: statuses?.find(({ value }) => value === label)?.id };
}

export const personalDetails = fieldStep<Found>({
  code,
  load: async ({ category, lead }) =>
    category === ProductCategory.PERSONAL_LOAN ? findMaritalStatus(lead.leadId) : {},
  fields: ({ category, found }): Field[] => [
    choiceField('religion', 'Religion *', lenderList('HDFCPLBL_RELIGION')),
    choiceField('cast_category', 'Category (Cast) *', lenderList('HDFCPLBL_CAST_CATEGORY')),
    choiceField('marital_status', 'Marital Status *', found.statuses ?? maritalStatuses),
    category === ProductCategory.PERSONAL_LOAN
      ? // The bank gives these loans to employees alone.
        choiceField('employment_type', 'Employment Type *', lenderList('HDFCPL_EMPLOYMENT_TYPE'), { start: () => 'S' })
      : choiceField('employment_type', 'Employment Type *', lenderList('HDFCBL_EMPLOYMENT_TYPE')),
    choiceField('education_qualification', 'Education Qualification *', lenderList('HDFCPLBL_EDUCATION')),
    choiceField('req_tenure', 'Tenure (In Months) *', tenures),
    // Part of the bank's record, though nobody is asked for it here.
    { name: 'dob', kind: 'hidden', label: '', start: () => '' },
  ],
  next: 'step2',
  keeps: asStored,
  sends: () => ({ isNewLead: undefined }),
  refusal: ({ message }) => message,
  proceedTitle: 'Save & Continue',
});
