import type { LeadFlowData } from '../../core/records/lead';

interface StepHeader {
  title?: string;
  /** The steps are counted below the header. */
  counts?: boolean;
  /** A cross, which asks before it leaves, in place of the arrow. */
  cross?: boolean;
}

type Headers = Record<string, StepHeader | undefined>;

const headers: Headers = {
  step1: { title: 'Add Lead', counts: true },
  step2: { title: 'Add Lead', counts: true },
  step3: { title: 'OTP Verification', counts: true },
  step4: { cross: true },
  step5: { cross: true },
};

const onlyOut: Headers = { ...headers, step3: { ...headers.step3, cross: true } };

/** The arrow leads back from the customer's consent to the choice that asked for it. */
const afterChoice: Headers = { ...onlyOut, step5: {} };

/**
 * Whoever takes a lead up again for its basic details is not led through the steps: they aren't counted. The code for a CIBIL
 * report has no step before it then.
 */
const takenUpByPartner: Headers = { ...onlyOut, step2: { title: 'Add Lead' }, step6: { cross: true } };

/** What stands over a step of a loan lead. It depends on how the user has come to that step, too. */
export function stepHeader({ step = '', from, isNewLead, choseReport }: LeadFlowData): StepHeader {
  const resumed = from === 'customer' ? onlyOut : takenUpByPartner;
  const begun = choseReport ? afterChoice : headers;
  return (isNewLead === false ? resumed : begun)[step] ?? {};
}
