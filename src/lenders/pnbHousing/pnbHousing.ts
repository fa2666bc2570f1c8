import type { LenderForm } from '../lenderForm';
import { ApplicationStep } from './ApplicationStep';
import { CoApplicantStep } from './CoApplicantStep';
import { ApplicantDocumentsStep, CoApplicantDocumentsStep } from './DocumentsStep';
import { SignStep } from './SignStep';

/** Once the fee is paid the arrow doesn't lead back behind it, but from one person's documents to the other's. */
const before = [0, 1, 2, 5, 4];

const pnbHousing: LenderForm = {
  title: 'Punjab Housing Finance Ltd.',
  steps: [ApplicationStep, CoApplicantStep, SignStep, CoApplicantDocumentsStep, ApplicantDocumentsStep],
  back: step => before[step - 1] ?? 0,
};

export default pnbHousing;
