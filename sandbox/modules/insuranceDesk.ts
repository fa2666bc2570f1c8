/*
 * Answers the reading requests about insurance applications: lists, one lead, its policies and the
 * choices a user can filter by. Lists go through `leadsFor`, questions about one application
 * through `ofRecord`, and those about one policy through `ofPolicy`. All of them read the records
 * that `records` takes from the world, and none changes them. A status has two names here:
 * `stages` gives the group it is listed under, `labels` its own wording.
 */
import type { Values } from '../../src/core/base/values';
import {
  getAllInsuranceLeads,
  getInsuranceFilters,
  getInsuranceLead,
  getInsuranceLeads,
  getInsuranceRights,
  getInsurerApplications,
  getNextInsuranceStatuses,
  getPolicy,
  getPolicyDocuments,
  getPolicyRecord,
} from '../../src/core/requests/modules/insuranceLeads';
import { InsuranceLeadStatusIds as Status } from '../../src/core/tables/insurance';
import { ProductTypeIds } from '../../src/core/tables/products';
import { type Call, refuse } from '../backend';
import { insurers } from '../demo/insurers';
import type { ModuleRecord } from '../demo/policies';
import { products } from '../demo/products';
import { accept, onInsurance } from './common';
import { records, stages } from './insurance';
import { listed, ofRecord, recordsFor } from './keeper';

/**
 * A status without an entry reads as undefined. Whatever `next` offers needs an entry here, since
 * its label is sent along with the id.
 */
const labels: Partial<Record<number, string>> = {
  [Status.DRAFT]: 'Draft',
  [Status.AUTHORIZATION_PENDING]: 'Authorization Pending',
  [Status.CLOSED]: 'Closed',
  [Status.APPLICATION_FULFILLMENT]: 'Application Fulfillment',
  [Status.ALLOCATED_TO_DMA]: 'Allocated to DMA',
  [Status.APPROVED]: 'Approved',
  [Status.RESENT_TO_IFA]: 'Resent to IFA',
  [Status.INSURER_SELECTION]: 'Insurer Selection',
  [Status.PAYMENT_PENDING]: 'Payment Pending',
  [Status.PAYMENT_DONE]: 'Payment Done',
  [Status.PLVC_ACCEPTED]: 'PLVC Accepted',
  [Status.PLVC_REJECTED]: 'PLVC Rejected',
  [Status.RENEW_POLICY]: 'Renew Policy',
  [Status.ALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: 'Allocate PLVC to Central Ops Executive',
  [Status.REALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: 'Reallocate PLVC to Central Ops Executive',
  [Status.POLICY_BOND_RECEIVED]: 'Policy Bond Received',
  [Status.POLICY_LOGGED_IN]: 'Policy Logged In',
  [Status.POLICY_ISSUED]: 'Policy Issued',
  [Status.SEND_EMAIL]: 'Send Email',
  [Status.RESEND_EMAIL]: 'Resend Email',
  [Status.PAYMENT_VERIFIED]: 'Payment Verified',
  [Status.POSTPONED]: 'Postponed',
  [Status.INITIATE_PLVC_COPS]: 'Initiate PLVC',
};

/** The statuses that can follow another one, beside closing. */
const next: Record<string, Partial<Record<number, number[]>> | undefined> = {
  POL: {
    [Status.APPROVED]: [Status.SEND_EMAIL, Status.PAYMENT_DONE],
    [Status.SEND_EMAIL]: [Status.PAYMENT_DONE],
    [Status.PAYMENT_PENDING]: [Status.PAYMENT_DONE],
    [Status.PAYMENT_DONE]: [Status.PAYMENT_VERIFIED],
    [Status.PAYMENT_VERIFIED]: [Status.INITIATE_PLVC_COPS],
    [Status.INITIATE_PLVC_COPS]: [Status.ALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE],
    [Status.ALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: [Status.PLVC_ACCEPTED, Status.PLVC_REJECTED],
    [Status.PLVC_REJECTED]: [Status.REALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE],
    [Status.REALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: [Status.PLVC_ACCEPTED, Status.PLVC_REJECTED],
    [Status.PLVC_ACCEPTED]: [Status.POLICY_LOGGED_IN],
    [Status.POLICY_LOGGED_IN]: [Status.POLICY_ISSUED, Status.POSTPONED],
    [Status.POSTPONED]: [Status.POLICY_ISSUED],
    [Status.POLICY_ISSUED]: [Status.POLICY_BOND_RECEIVED],
    [Status.POLICY_BOND_RECEIVED]: [Status.RENEW_POLICY],
  },
  APP: {
    [Status.APPROVED]: [Status.SEND_EMAIL, Status.PAYMENT_PENDING],
    [Status.SEND_EMAIL]: [Status.RESEND_EMAIL, Status.PAYMENT_PENDING],
    [Status.RESEND_EMAIL]: [Status.PAYMENT_PENDING],
  },
};

/**
 * The purposes of the insurance product, flattened out of its categories. They name an
 * application's type and also fill the `subproduct` filter, so a name picked there matches the one
 * on the rows.
 */
const purposes = products
  .filter(({ id }) => id === ProductTypeIds.INSURANCE)
  .flatMap(({ category }) => category)
  .flatMap(({ purpose }) => purpose);

/**
 * The comparison is strict, so `insuranceTypeId` must be stored in the same type as `purpose_id`;
 * without a match the name is undefined.
 */
const typeOf = ({ master }: ModuleRecord) =>
  purposes.find(({ purpose_id }) => purpose_id === master.insuranceTypeId)?.name;

/**
 * The customer's details are spread first because a section carries an `id` of its own, which the
 * record's id has to replace. A record without profiles still gets the other fields.
 */
const about = (record: ModuleRecord) => ({
  ...record.profiles[0]?.sections.basicDetails,
  id: record.id,
  lead_status: stages[record.statusId],
  leadOwner: 'Meera Nair',
});

/**
 * Builds a list row. `leadsFor` also filters on it, so a changed value here changes what the
 * filters match, not just what is shown.
 */
const rowOf = (record: ModuleRecord) => ({
  ...about(record),
  lead_app_id: record.id,
  createdAt: record.createdAt,
  category_name: typeOf(record),
  city: 'Pune',
});

/**
 * Undefined when no insurer has the policy's id, which is why the callers read it with `?.`.
 */
const insurerOf = ({ insurerId }: Values) => insurers.find(({ id }) => id === insurerId);

/** What a list is narrowed by comes as names: "Pune, Nashik". */
const fits = (asked: unknown, ...values: unknown[]) =>
  !asked ||
  String(asked)
    .split(', ')
    .some(name => values.includes(name));

/**
 * Narrows in two rounds: first by what the user may see and the chosen filters, then `listed`
 * applies stage, search text and page. Paging has to come last, or pages would hold fewer rows
 * than they could.
 */
function leadsFor(call: Call, page?: number) {
  const { body } = call;
  // Days are compared as text, so the defaults leave the range open: an empty string sorts before
  // any day, and '2024-05-01' sorts before '9999' because '2' is less than '9'.
  const { subproduct, city, insurer, status, fromDate = '', toDate = '9999' } = body;
  const found = recordsFor(records, call).filter(record => {
    const row = rowOf(record);
    // Cutting '2024-05-01T18:30:00' to '2024-05-01' makes `toDate` include its whole day. With the
    // time left on, the text would sort after '2024-05-01' and drop out.
    const day = record.createdAt.slice(0, 10);
    return (
      fits(subproduct, row.category_name) &&
      fits(city, row.city) &&
      fits(status, row.lead_status) &&
      fits(insurer, ...record.policies.map(policy => insurerOf(policy)?.name)) &&
      day >= fromDate &&
      day <= toDate
    );
  });
  // Page 2 holds the matches at positions 10 to 19. Without a page `listed` returns them all.
  return accept('', listed(found, stages, body, page).map(rowOf));
}

/**
 * Does for a policy what `ofRecord` does for an application: finds it, hands it to `answer` and
 * wraps the result in `accept`, so the callbacks return bare data.
 */
const ofPolicy = (answer: (policy: Values, call: Call) => unknown) => (call: Call) => {
  const policies = records(call.world).flatMap(({ policies }) => policies);
  // The id in the body may be text, hence the conversion. A missing one becomes NaN, which equals
  // nothing, and the request is refused.
  const policy = policies.find(({ policyId }) => policyId === Number(call.body.policyId));
  return policy ? accept('', answer(policy, call)) : refuse('Policy not found');
};

/**
 * `getPolicy` spreads the policy itself after this row, so where both have a field of the same
 * name, the policy's own value is sent.
 */
const insurerRow = (policy: Values) => ({
  id: policy.policyId,
  lender_name: insurerOf(policy)?.name,
  icon: insurerOf(policy)?.name,
  app_off_status: insurerOf(policy)?.channel,
  insurer_app_no: policy.insurerApplicationNo,
  policy_id_no: policy.policyNumber,
  updateStatus: labels[Number(policy.statusId)],
});

/**
 * The choices by the `type` that is asked for; an unknown type yields an undefined list. Several
 * statuses can share a stage, so the set keeps each stage name once.
 */
const filters: Record<string, Values[] | undefined> = {
  subproduct: purposes.map(({ name }) => ({ purposeName: name })),
  status: [...new Set(Object.values(stages))].map(display_name => ({ display_name })),
};

/**
 * A list request without `pageId` gets page 1, while `getAllInsuranceLeads` passes no page and so
 * gets every match.
 */
export const insurance = [
  onInsurance(getInsuranceLeads, call => leadsFor(call, Number(call.query.get('pageId') ?? 1))),
  onInsurance(getAllInsuranceLeads, call => leadsFor(call)),
  onInsurance(getInsuranceFilters, ({ body }) => ({ ...accept(''), list: filters[body.type], lender: insurers })),
  onInsurance(
    getInsuranceLead,
    ofRecord(records, record =>
      accept('', {
        ...about(record),
        createdDate: record.createdAt,
        categoryName: typeOf(record),
        updateStatus: labels[record.statusId],
        // Here `lead_status` says where the lead came from; in lists it is the stage.
        lead_status: 'Created',
      }),
    ),
  ),
  onInsurance(
    getInsuranceRights,
    ofRecord(records, ({ statusId }, { user }) =>
      accept('', { isEdit: statusId !== Status.CLOSED, isIFA: user.roleType.includes('IFA') }),
    ),
  ),
  onInsurance(
    getInsurerApplications,
    ofRecord(records, ({ policies }) => accept('', policies.map(insurerRow))),
  ),
  onInsurance(
    getPolicyRecord,
    ofPolicy(policy => policy),
  ),
  onInsurance(
    getPolicyDocuments,
    ofPolicy(({ policyId }, { world }) => ({
      documentMasters: [...world.documents.insurance.values()].filter(
        document => document.policyId === policyId && !document.deletedFlag,
      ),
    })),
  ),
  onInsurance(
    getPolicy,
    ofPolicy(policy => ({ ...insurerRow(policy), ...policy })),
  ),
  onInsurance(getNextInsuranceStatuses, ({ body }) => {
    // For 'POL' and an approved policy this gives two steps, sending an email or payment done. An
    // unknown entity, or a status with nothing after it, gives an empty list and not a refusal.
    const following = next[body.entity]?.[Number(body.current_status)] ?? [];
    return accept(
      '',
      following.map(next_status_id => ({ next_status_id, nextStatus: labels[next_status_id] })),
    );
  }),
];
