/*
 * Builds one step of the loan form, with religion, marital status, employment, education and
 * tenure, that leads on to step2. The product category steers it twice: it picks the employment
 * list, and it decides whether findMaritalStatus fills in an answer beforehand. That function and
 * the step share the same maritalStatus field, so the id filled in comes from the options that the
 * step shows.
 */
import type { Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { askOptions, knownOptions, optionsKey } from '../../core/form/options';
import { askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getCommonFields } from '../../core/requests/lenderForms';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { asStored, fieldStep, type Known } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { code } from './bankRecord';

const months = lenderList('HDFCPLBL_TENURE', 'value');

/**
 * Sorted as numbers, since as text "12" would come before "6". If no list comes, the result stays
 * undefined.
 */
const tenures = async () => (await months({}))?.sort((one, other) => Number(one.value) - Number(other.value));

const maritalStatus = choiceField('marital_status', 'Marital Status *', lenderList('HDFCPLBL_MARITAL_STATUS'));

/** The lead has the text of the marital status, the bank wants its id. */
async function findMaritalStatus({ category, lead }: Known): Promise<Values | undefined> {
  if (category !== ProductCategory.PERSONAL_LOAN) return undefined;
  // The options are awaited along with the lead, though their result is not taken here, because
  // knownOptions is read right after.
  const [known] = await Promise.all([
    askHere(getCommonFields, { param: url`/${lead.leadId}`, loader: false }),
    askOptions(maritalStatus, optionsKey(maritalStatus, {})),
  ]);
  const text = textOf(known?.data?.marital_status);
  // The text has to match exactly: "Married" finds the id of the option "Married", "married" finds
  // none and leaves marital_status undefined.
  return { marital_status: knownOptions(maritalStatus, {}).find(({ value }) => value === text)?.id };
}

export const personalDetails = fieldStep({
  code,
  fills: findMaritalStatus,
  fields: ({ category }): Field[] => [
    choiceField('religion', 'Religion *', lenderList('HDFCPLBL_RELIGION')),
    choiceField('cast_category', 'Category (Cast) *', lenderList('HDFCPLBL_CAST_CATEGORY')),
    maritalStatus,
    category === ProductCategory.PERSONAL_LOAN
      ? // The bank gives these loans to employees alone.
        choiceField('employment_type', 'Employment Type *', lenderList('HDFCPL_EMPLOYMENT_TYPE'), { start: () => 'S' })
      : choiceField('employment_type', 'Employment Type *', lenderList('HDFCBL_EMPLOYMENT_TYPE')),
    choiceField('education_qualification', 'Education Qualification *', lenderList('HDFCPLBL_EDUCATION')),
    choiceField('req_tenure', 'Tenure (In Months) *', tenures),
    // The birthday is part of the bank's record, though nobody is asked for it here.
    { name: 'dob', kind: 'hidden', label: '', start: () => '' },
  ],
  next: 'step2',
  keeps: asStored,
  sends: () => ({ isNewLead: undefined }),
  refusal: ({ message }) => message,
  proceedTitle: 'Save & Continue',
});
