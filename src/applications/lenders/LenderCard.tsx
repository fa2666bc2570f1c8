/*
 * Draws one offered lender as a choice that can be ticked. For a loan against securities it adds
 * the lender's terms, which `offerOf` builds as pairs of label and value, and a download button if
 * the lender is recommended and has a script. The tick is held by the parent, which passes
 * `chosen` and `toggle`.
 */
import { deliverFile } from '../../core/device/delivery';
import type { OfferedLender } from '../../core/records/application';
import { formatNumber } from '../../core/text/numbers';
import { textOf, toLower } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { LenderChoice } from '../../ui/parts/LenderChoice';

interface LenderCardProps {
  lender: OfferedLender;
  chosen: boolean;
  toggle: () => void;
  /** The loan is against securities: its lenders say what they offer. */
  isLas: boolean;
}

export function LenderCard({ lender, chosen, toggle, isLas }: LenderCardProps) {
  const { name, displayCrm, recommended, file_public_url: script } = lender;
  // A status outside `channels`, or none, is shown as offline: 'Online' becomes 'online' and
  // stays, while 'branch' turns into 'offline'.
  const status = toLower(lender.status) ?? '';
  return (
    <LenderChoice
      name={name}
      title={displayCrm}
      status={channels.includes(status) ? status : 'offline'}
      recommended={recommended}
      chosen={chosen}
      toggle={toggle}
      offer={
        isLas &&
        offerOf(lender).map(([label, value]) => (
          <ReadLine key={label} label={label} below>
            {value}
          </ReadLine>
        ))
      }
    >
      {isLas && recommended && script && (
        <CooldownButton
          fill="outline"
          title="Download Script"
          onClick={() => deliverFile(textOf(script), textOf(name))}
        />
      )}
    </LenderChoice>
  );
}

const channels = ['online', 'redirect'];

/** What the lender says where there is nothing to bring along. */
const notRequired = ['Income Proof Not Required', 'Co Applicant Not Required'];

function offerOf(lender: OfferedLender) {
  // Matches the whole text exactly. 'Co Applicant Not Required' becomes empty and its line is
  // filtered out below; any other wording is shown as it came.
  const needed = (proof: unknown) => (notRequired.includes(textOf(proof)) ? '' : textOf(proof));
  // These lines stand even when their values are empty. Labels also serve as React keys, so each
  // must be unique within the offer.
  const always: [label: string, value: string][] = [
    ['Interest Rate (p.a.)', textOf(lender.roi)],
    ['Processing Fee', textOf(lender.processing_fees)],
    ['Customer Portfolio', textOf(lender.LAS_COUNT_OF_CUSTOMER_PORTFOLIO)],
    ['Acceptable Portfolio', textOf(lender.LAS_COUNT_OF_ACCEPTABLE_PORTFOLIO)],
  ];
  const ifAny: typeof always = [
    ['Income Proof', needed(lender.Document_type)],
    ['Co-Applicant', needed(lender.co_applicant)],
  ];
  // A missing amount gives NaN and a zero gives 0, and both leave the line out. So does a text
  // with separators: Number('5,000') is NaN.
  const amount = Number(lender.eligible_loan_amount);
  return [
    ...(amount ? [['Eligible Loan Amount', formatNumber(amount)] as const] : []),
    ...always,
    ...ifAny.filter(([, value]) => value),
    ['Institution Contact Person', [lender.rm_name, lender.rm_mobile].map(textOf).filter(Boolean).join(' - ')] as const,
  ];
}
