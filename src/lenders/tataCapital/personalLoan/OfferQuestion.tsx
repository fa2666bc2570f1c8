/*
 * Shows the terms the lender offers and asks whether the customer takes them. The kind of the
 * offer selects both the wording and the buttons, and each button calls one of the three
 * callbacks, so the caller decides what follows.
 */
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { ConfirmDialogContent } from '../../../ui/kit/sheets/ConfirmDialogContent';
import type { Offer } from './eligibility';

/**
 * Typed by the kinds of offer, so a new kind doesn't compile until it has a title and a note here.
 */
const texts: Record<Offer['kind'], { title: string; note: string }> = {
  preApproved: {
    title: 'Do you Want to continue with Pre-Approved Personal Loan 0ffer?',
    note: 'Note : By proceeding for Income Based offer, salary and banking details will be required.',
  },
  normal: {
    title: 'Do you want to continue with a Normal Personal loan Offer?',
    note: 'Note : To continue with the Normal Offer, pls click on Income Based Offer and upload salary, banking details.',
  },
  salary: {
    title: 'Do you want to continue with a salary-based loan Offer?',
    note: 'Note : Loan amount is subject to approval and may be adjusted based on your credit score and other factors.',
  },
};

interface OfferQuestionProps {
  offer: Offer;
  take: () => void;
  goByIncome: () => void;
  /**
   * Called by 'Drop Journey' and, for a salary offer, by a plain 'No'.
   */
  drop: () => void;
}

/** Whether the customer wants what the lender offers him. */
export function OfferQuestion({ offer, take, goByIncome, drop }: OfferQuestionProps) {
  const t = useT();
  const { kind, terms, isLast } = offer;
  // Shared by two kinds of offer. When `isLast` is set the button stays visible but can't be
  // pressed.
  const byIncome = { label: 'Income Based Offer', onClick: goByIncome, disabled: isLast };
  const dropJourney = { label: 'Drop Journey', onClick: drop, quiet: true };
  // A pre-approved offer can be taken only once its terms are there. A normal offer has no button
  // to take it, just the way by income or out.
  const buttons = {
    preApproved: [{ label: 'pre-approved offer', onClick: take, disabled: !terms }, byIncome, dropJourney],
    normal: [byIncome, dropJourney],
    salary: [
      { label: 'Yes', onClick: take },
      { label: 'No', onClick: drop },
    ],
  };
  // Terms may be missing, so each is read with `?.` and its line still appears with its label.
  return (
    <ConfirmDialogContent
      {...texts[kind]}
      message={[
        `${t('Approved ROI :')} ${textOf(terms?.['APPROVED-IRR'])}`,
        `${t('Approved Loan Amount :')} ${textOf(terms?.['APPROVED-LOAN-AMOUNT'])}`,
        `${t('Approved Loan Tenure :')} ${textOf(terms?.['APPROVED-LOAN-TENOR'])}`,
      ]}
      buttons={buttons[kind]}
    />
  );
}
