import { LeadStage } from '../../src/core/tables/leadStages';
import { daysAgo } from '../daysAgo';
import type { Lead } from './leads';
import { business, home, personal, property, securities } from './lenders';

export interface Disbursal {
  disbursement_type: string;
  date: string;
  disbursement_amount: number;
  final_disbursement: boolean;
}

export interface Application {
  id: number;
  lead_id: number;
  lender_id: number;
  /** A `LeadStage`, once one was recorded. */
  status?: string;
  /** What comes next: 1 common form, 2 the customer's OTP, 3 relationship manager, 4 the lender's form, 5 nothing. */
  lender_form_page_status_flag: number;
  bank_app_no?: string;
  lan?: string;
  sanction_amount?: number;
  reason?: string;
  rejection_reason?: string;
  disbursals: Disbursal[];
  rm?: { rm_name?: string; rm_id?: string; rm_branch?: string; rm_mobile?: string; email_id?: string };
}

/** How many lenders the customers of each stage have applied to. */
const applied: Record<string, number | undefined> = {
  [LeadStage.SELECTION]: 2,
  [LeadStage.FULFILLMENT]: 3,
  [LeadStage.LOGIN]: 2,
  [LeadStage.ACTION_PENDING]: 1,
  [LeadStage.SANCTIONED]: 2,
  [LeadStage.DISBURSED]: 1,
  [LeadStage.PARTIALDISBURSED]: 1,
  [LeadStage.UNDERPROCESS]: 1,
};

const recorded: string[] = [
  LeadStage.LOGIN,
  LeadStage.ACTION_PENDING,
  LeadStage.SANCTIONED,
  LeadStage.DISBURSED,
  LeadStage.PARTIALDISBURSED,
];

const approved = recorded.slice(2);

/** The lenders of one lead, Ganesh Shinde's, have each come to another point. */
const mixed: Record<number, (string | undefined)[] | undefined> = {
  4987: [LeadStage.PARTIALDISBURSED, LeadStage.SANCTIONED, LeadStage.LOGIN, undefined, LeadStage.APPLICATION_CLOSED],
};

const rm = {
  rm_name: 'Sunil Kadam',
  rm_mobile: '9819045512',
  rm_branch: 'Andheri East',
  email_id: 'sunil.kadam@lender.example',
};

/** The first lender has come as far as the lead; the others are still at the beginning. */
function applicationOf(lead: Lead, lender_id: number, at: number): Application {
  const { id, lead_status, details } = lead;
  const [first, ...others] = mixed[id] ?? [recorded.includes(lead_status) ? lead_status : undefined];
  const status = at ? others[at - 1] : first;
  const isPaid = status === LeadStage.DISBURSED || status === LeadStage.PARTIALDISBURSED;
  const amount = Number(details.loan_amount);
  const paid = status === LeadStage.PARTIALDISBURSED ? amount / 2 : amount;
  return {
    id: (id - 4900) * 10 + 8000 + at,
    lead_id: id,
    lender_id,
    status,
    lender_form_page_status_flag: status ? 5 : (at % 4) + 1,
    ...(status === LeadStage.APPLICATION_CLOSED && { reason: 'Income too low', rejection_reason: 'Income too low' }),
    rm: status ? rm : undefined,
    bank_app_no: status && `BL2026${118000 + id}`,
    lan: isPaid ? `LAN${70010000 + id * 3}` : undefined,
    sanction_amount: status && approved.includes(status) ? amount : undefined,
    disbursals: isPaid
      ? [
          {
            disbursement_type: paid === amount ? 'FULL' : 'PARTIAL',
            date: daysAgo(12),
            disbursement_amount: paid,
            final_disbursement: paid === amount,
          },
        ]
      : [],
  };
}

/** Whom the demo customers apply to in turn, by their kind of loan. The tests know them: a lender that is new is not among them. */
const lendersInTurn: Record<number, number[] | undefined> = {
  [personal]: [503, 568, 580, 603, 84, 656, 657, 595, 596, 1354, 594, 599, 1353, 1056, 598, 1346, 3001, 3002, 3003],
  [business]: [503, 568, 580, 656, 578, 1359, 576, 2009, 3001, 3003],
  [home]: [580, 603, 1049, 1054, 1301, 1283, 1327, 2001, 3001, 3002, 3004],
  [property]: [580, 603, 656, 1301, 1283, 1327, 2001, 2009, 3001, 3004],
  [securities]: [3005, 3006],
};

/** Lenders that go on in the app: with the customer's code, or with a form of their own. */
const inApp: Record<number, [at: number, lender: number, flag: number][] | undefined> = {
  4995: [
    [1, 603, 2],
    [2, 1054, 4],
  ],
  4996: [
    [1, 503, 4],
    [2, 596, 4],
  ],
  4965: [[2, 580, 4]],
  4967: [[1, 2001, 4]],
  4966: [
    [0, 1346, 4],
    [1, 1354, 4],
    [2, 1056, 4],
    [3, 580, 4],
  ],
  4968: [
    [0, 578, 4],
    [1, 568, 4],
    [2, 580, 4],
  ],
};

export const applications = (leads: Lead[]): Application[] =>
  leads.flatMap(lead => {
    const inTurn = lendersInTurn[Number(lead.product_category_id)] ?? [];
    const found = Array.from(
      { length: mixed[lead.id]?.length ?? applied[lead.lead_status] ?? 0 },
      (_, at) => inTurn[(lead.id + at) % inTurn.length],
    )
      .filter(lender => lender !== undefined)
      .map((lender, at) => applicationOf(lead, lender, at));
    for (const [at, lender, lender_form_page_status_flag] of inApp[lead.id] ?? [])
      found[at] = { ...applicationOf(lead, lender, at), lender_form_page_status_flag };
    return found;
  });
