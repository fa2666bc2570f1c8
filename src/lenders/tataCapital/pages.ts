import type { Values } from '../../core/base/values';
import type { PageTab, Place, SavedPage } from '../people/people';

// How the lender's record tells which pages are right.

export const applicantTabs: readonly PageTab[] = [
  ['Applicant Form One', 'Form One'],
  ['Applicant Form Two', 'Form Two'],
];

export const marks = ({ page, isCoApplicant, isValid }: SavedPage): Values => ({
  [isCoApplicant ? `isValid${page}` : `isValidApplicant${page}`]: isValid,
});

/** When the first page is saved it isn't settled yet whether this is a new application. */
export const sends = ({ person, page }: Place): Values =>
  person === undefined && page === 0 ? { isNewLead: undefined } : {};

/** A page opens once the one before it was right. */
export const reached = ({ isValid1, isValid2 }: Values) => {
  if (!isValid1) return 1;
  return isValid2 ? 3 : 2;
};
