import { paths } from '../paths';
import { ProductCategory } from './products';

/** The form that all lenders share, for each kind of loan that has one. */
export const commonForms: Record<number, string | undefined> = {
  [ProductCategory.PERSONAL_LOAN]: paths.personalLoanCommonFields,
  [ProductCategory.BUSINESS_LOAN]: paths.businessLoanCommonFields,
  [ProductCategory.HOME_LOAN]: paths.homeLoanCommonFields,
  [ProductCategory.LOAN_AGAINST_PROPERTY]: paths.lapCommonFields,
};
