import type { LenderForm } from '../lenderForm';
import { ApplicationStep } from './ApplicationStep';
import { CoApplicantStep } from './CoApplicantStep';
import { ApplicantDocumentsStep, CoApplicantDocumentsStep } from './DocumentsStep';
import { SignStep } from './SignStep';

/** Once the fee is paid there is no way back behind it: the arrow goes between the documents of the two. */
const before = [0, 1, 2, 5, 4];

const pnbHousing: LenderForm = {
  title: 'Punjab Housing Finance Ltd.',
  steps: [ApplicationStep, CoApplicantStep, SignStep, CoApplicantDocumentsStep, ApplicantDocumentsStep],
  back: step => before[step - 1] ?? 0,
};

export default pnbHousing;
