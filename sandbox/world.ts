import type { Values } from '../src/core/base/values';
import type { ApplicationDocument } from '../src/core/records/applicationDocument';
import type { Decision } from '../src/core/records/partner';
import type { SavedLenderForm } from '../src/core/requests/lenderForms';
import { alerts } from './demo/alerts';
import { applications } from './demo/applications';
import { kycRecords } from './demo/kyc';
import { leads } from './demo/leads';
import { messages } from './demo/messages';
import { partners } from './demo/partners';
import type { Payouts } from './demo/payouts';
import { people } from './demo/people';
import { insuranceRecords, realEstateRecords } from './demo/policies';
import { registrations } from './demo/registrations';
import { revocations } from './demo/revocations';
import { uploads } from './demo/uploads';

/** Everything that the three backends know; a reset makes it anew, with so many more leads. */
export const createWorld = (moreLeads = 0) => ({
  people: [...people(), ...partners()],
  /** Loan leads, newest first. */
  leads: leads(moreLeads),
  /** The leads' applications to lenders. */
  applications: applications(leads(moreLeads)),
  /** What lenders' own forms have saved, by the application's id. */
  lenderForms: new Map<string, SavedLenderForm>(),
  /** What the forms that lenders share have saved, by the lead's id. */
  commonFields: new Map<string, Values>(),
  registrations: registrations(),
  /** What partners have saved of their KYC, by their id and its step. */
  kyc: kycRecords(),
  /** The payouts that were asked for, by the partner's id. */
  payouts: new Map<number, Payouts>(),
  /** What central operations decided of partners' KYC, by the partner's id and the tab. */
  checks: new Map<number, Record<string, { approve: Decision; remark?: string } | undefined>>(),
  /** The penny drops to partners' accounts, by the partner's id. */
  pennyDrops: new Map<number, { is_sucessful: boolean }>(),
  /** Who was sent to the signing service last, and what he did there. */
  esign: {} as { user?: number; answer?: string },
  /** The ids of those who turned notifications off. */
  silenced: new Set<number>(),
  /** What customers and partners would get by SMS or mail, newest first. */
  messages: messages(applications(leads()), leads(), revocations()),
  /** Revocations of customers' bureau consents, newest first. */
  revocations: revocations(),
  /** Uploaded files by their stored key. */
  files: new Map<string, File>(),
  /** Sheets of leads and statuses, newest first. */
  uploads: uploads(),
  /** What else customers may need. */
  alerts: alerts(),
  insurance: insuranceRecords(),
  realEstate: realEstateRecords(),
  /** The documents of insurance and real-estate applications, by their own id. */
  documents: {
    insurance: new Map<number, ApplicationDocument>(),
    realEstate: new Map<number, ApplicationDocument>(),
  },
});

export type World = ReturnType<typeof createWorld>;

export const personOf = ({ people }: World, id: unknown) => people.find(person => person.id === Number(id));
