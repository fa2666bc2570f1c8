/*
 * Chooses the steps of the form by product category: five for a personal loan, four for a business
 * loan, and one for whatever else comes.
 */
import { ProductCategory } from '../../core/tables/products';
import { type LenderForm, stepBefore } from '../lenderForm';
import { tataApplicants, tataDocuments } from './businessLoan';
import { tataHomeLoan } from './homeLoan';
import { addressInfo } from './personalLoan/addressInfo';
import { kycUpload } from './personalLoan/kycUpload';
import { referenceOne, referenceTwo } from './personalLoan/references';
import { TataPlConsentStep } from './personalLoan/TataPlConsentStep';
import { TataBlBankStatementStep } from './TataBlBankStatementStep';
import { TataBlOtpVerifyStep } from './TataBlOtpVerifyStep';

const { PERSONAL_LOAN, BUSINESS_LOAN } = ProductCategory;

const tataCapital: LenderForm = {
  title: 'TATA Capital Specific Form',
  steps: category => {
    // The order counts: the steps name their successors by position, so 'step3' has to remain the
    // document upload and 'step4' the first reference.
    if (category === PERSONAL_LOAN) return [addressInfo, TataPlConsentStep, kycUpload, referenceOne, referenceTwo];
    if (category !== BUSINESS_LOAN) return [tataHomeLoan];
    return [TataBlOtpVerifyStep, tataApplicants, TataBlBankStatementStep, tataDocuments];
  },
  // Only a business loan goes back by stepBefore; other categories get 0.
  back: (step, category) => (category === BUSINESS_LOAN ? stepBefore(step) : 0),
};

export default tataCapital;
