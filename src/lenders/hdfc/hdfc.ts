/*
 * Puts together the bank's form as two lists of nine steps, one for the partner and one for the
 * customer. Places match: where one side works on steps 1 to 8 the other waits, and step 9 is the
 * same for both.
 */
import type { ComponentType } from 'react';
import { ProductCategory } from '../../core/tables/products';
import type { LenderForm, Steps } from '../lenderForm';
import { ChargesStep } from './ChargesStep';
import { MobileCodeStep, PersonalEmailStep, WorkEmailStep } from './codeSteps';
import { EmploymentStep } from './EmploymentStep';
import { JourneyStatus } from './JourneyStatus';
import { KycStep } from './KycStep';
import { PendingDocumentsStep } from './PendingDocumentsStep';
import { personalDetails } from './personalDetails';
import { TermsStep } from './TermsStep';

/**
 * Any other category gets no steps at all.
 */
const ofBank = (steps: Steps) => (category: number) =>
  category === ProductCategory.PERSONAL_LOAN || category === ProductCategory.BUSINESS_LOAN ? steps : [];

/**
 * Fills places, so that a step keeps its number in both lists.
 */
const waits = (steps: number): ComponentType[] => Array.from({ length: steps }, () => JourneyStatus);

/** Partner and customer take turns: who has to wait sees how far the other one is. */
const hdfc: LenderForm = {
  title: 'HDFC Specific Form',
  steps: ofBank([personalDetails, EmploymentStep, ...waits(6), PendingDocumentsStep]),
  customerSteps: ofBank([
    ...waits(2),
    TermsStep,
    MobileCodeStep,
    KycStep,
    PersonalEmailStep,
    WorkEmailStep,
    ChargesStep,
    PendingDocumentsStep,
  ]),
};

export default hdfc;
