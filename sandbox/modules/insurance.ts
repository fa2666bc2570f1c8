/*
 * Plays the insurance backend: it creates leads, saves the sections of their forms and their
 * policies, and answers with details, counts, comments and activities. The state lives in
 * `world.insurance`, which the handlers change in place, so a later request sees what an earlier
 * one did. Work that isn't peculiar to insurance is left to the keeper's functions, which get
 * `records` to find the right list. Each route passes through `onInsurance`, which checks the
 * user's headers before the handler runs.
 */
import type { Values } from '../../src/core/base/values';
import { getInsuranceStageCounts } from '../../src/core/requests/modules/stageCounts';
import { InsuranceLeadStatusIds as Status } from '../../src/core/tables/insurance';
import { PRODUCT_FOR_SELF } from '../../src/core/tables/products';
import type { Call, Row } from '../backend';
import { fillIn, type ModuleRecord, newInsuranceRecord } from '../demo/policies';
import { accept, onInsurance } from './common';
import {
  add,
  addComment,
  countsOf,
  keepSection,
  listOf,
  moveTo,
  nextId,
  ofRecord,
  type Records,
  recordsFor,
  type Stages,
} from './keeper';

export const records: Records = world => world.insurance;

/** Once its policies are on their way, a lead stands where the last policy was moved to. */
const policyStages: Stages = {
  [Status.PAYMENT_PENDING]: 'Payment',
  [Status.PAYMENT_DONE]: 'Payment',
  [Status.PAYMENT_VERIFIED]: 'PLVC',
  [Status.INITIATE_PLVC_COPS]: 'PLVC',
  [Status.ALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: 'PLVC Allocated',
  [Status.REALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE]: 'PLVC Allocated',
  [Status.PLVC_REJECTED]: 'PLVC Rejected',
  [Status.PLVC_ACCEPTED]: 'Policy Login',
  [Status.POLICY_LOGGED_IN]: 'Policy Issuance',
  [Status.POSTPONED]: 'Policy Issuance',
  [Status.POLICY_ISSUED]: 'Policy Bond Pending',
  [Status.POLICY_BOND_RECEIVED]: 'Policy Bond Recieved',
  [Status.RENEW_POLICY]: 'Renewed',
};

/**
 * Several statuses may share a stage: 2 and 10 are both 'Insurer Selection'. The policy stages are
 * a table of their own because `savePolicies` uses them to decide whether a status moves the lead.
 */
export const stages: Stages = {
  ...policyStages,
  1: 'Lead Generation',
  2: 'Insurer Selection',
  3: 'Closed',
  4: 'Application Fulfillment',
  5: 'Proposal Detail Review',
  7: 'Policy Login',
  10: 'Insurer Selection',
};

/**
 * The last entry of each row names the section under which the data is kept.
 */
const sections = [
  ['PUT', 'updatebasicdetailstemp', 'basicDetails'],
  ['PUT', 'updatefamilydetailstemp', 'familyDetails'],
  ['PUT', 'updateaddressdetailstemp', 'addressMaster'],
  ['POST', 'occupationdetailstemp', 'occupationDetailsMaster'],
  ['PUT', 'updateexistingdetailstemp', 'existingPolicyData'],
] as const;

/**
 * The two addresses are stored as flat sections and nested under `addressMaster` only here.
 * Deleted documents are still in the world, so they have to be filtered out.
 */
function personOf(world: Call['world'], profile?: ModuleRecord['profiles'][number]) {
  if (!profile) return undefined;
  const { 'addressMaster permanent': permanent, 'addressMaster current': current, ...rest } = profile.sections;
  const documents = [...world.documents.insurance.values()];
  return {
    ...rest,
    addressMaster: { permanent, current },
    documentDetails: documents.filter(({ profileId, deletedFlag }) => profileId === profile.id && !deletedFlag),
  };
}

/**
 * The first profile is the proposer and the last the assured. With a single profile both ids are
 * the same and `assured` is undefined; with two, each has its own.
 */
const whole = (world: Call['world'], { id, statusId, master, profiles, policies }: ModuleRecord) => ({
  applicationMaster: {
    ...master,
    applicationId: id,
    statusId,
    proposerProfileId: profiles[0]?.id,
    assuredProfileId: profiles.at(-1)?.id,
  },
  proposer: personOf(world, profiles[0]),
  assured: personOf(world, profiles[1]),
  policyMaster: policies,
});

/**
 * The keys are the field names of the answer. Apart from 'all', the values must equal the texts in
 * `stages` to the letter, 'Policy Bond Recieved' included, or nothing is counted for them.
 */
const countedStages = {
  All_Leads: 'all',
  Lead_Generation: 'Lead Generation',
  insuranceSelection: 'Insurer Selection',
  Proposal_Detail_Review: 'Proposal Detail Review',
  Payment: 'Payment',
  PLVC: 'PLVC',
  PLVC_Allocated: 'PLVC Allocated',
  PLVC_Rejected: 'PLVC Rejected',
  Policy_Login: 'Policy Login',
  Policy_Issuance: 'Policy Issuance',
  Policy_Bond_Pending: 'Policy Bond Pending',
  Policy_Bond_Received: 'Policy Bond Recieved',
  Renewed: 'Renewed',
  Application_Fulfillment: 'Application Fulfillment',
  Closed: 'Closed',
};

/**
 * The mobile number is taken out of the body because it belongs to the proposer's basic details,
 * not to the master data. A policy for oneself needs one profile, any other two. The new lead goes
 * to the front of the list.
 */
function generate({ world, user, body }: Call) {
  const { mobileNumber, ...master } = body;
  const lives = master.policyProposedFor === PRODUCT_FOR_SELF ? 1 : 2;
  const record = newInsuranceRecord(nextId(world.insurance), 1, master, lives);
  const [proposer] = record.profiles;
  if (proposer) fillIn(proposer, { basicDetails: { mobile_no: mobileNumber } });
  world.insurance.unshift(Object.assign(record, { owner: user.id }));
  return accept('Lead created successfully', whole(world, record));
}

function savePolicies(call: Call) {
  const { world, body } = call;
  // The body may be one policy or an array of them; both end up as a flat array.
  const policies: Values[] = [body].flat();
  const saved = policies.map(policy => {
    const record = world.insurance.find(({ id }) => id === Number(policy.applicationId));
    const last = record?.policies.find(({ policyId }) => policyId === policy.policyId);
    // Has to run before the merge below, which overwrites the old status and would hide the
    // change. Only a known policy with a new status listed in `policyStages` moves the lead and
    // logs an activity.
    if (record && last && policy.statusId !== last.statusId && policyStages[Number(policy.statusId)]) {
      record.statusId = Number(policy.statusId);
      add('activities', record, call, { message: 'Policy status updated' });
    }
    // Merges into the stored policy, so fields that weren't sent keep their values.
    if (last) return Object.assign(last, policy);
    // The id is built from the application's: the third policy of application 7001 becomes 70012.
    const added = { ...policy, policyId: Number(policy.applicationId) * 10 + (record?.policies.length ?? 0) };
    record?.policies.push(added);
    return added;
  });
  return accept('Policies saved successfully', saved);
}

const on = (method: Row['method'], path: string, answer: Row['answer']) =>
  onInsurance({ method, path: `insurance/${path}` }, answer);

/**
 * Adding and updating policies share one handler, which tells them apart by whether the `policyId`
 * is known.
 */
export const insurance = [
  ...sections.map(([method, path, section]) => on(method, path, keepSection(records, section))),
  on('POST', 'generate_lead', generate),
  onInsurance(getInsuranceStageCounts, call =>
    accept('', [countsOf(recordsFor(records, call), stages, countedStages)]),
  ),
  on(
    'POST',
    'getapplicationdetails',
    ofRecord(records, (record, { world }) => accept('', whole(world, record))),
  ),
  on('POST', 'addpolicy', savePolicies),
  on('PUT', 'updatepolicy', savePolicies),
  on('PUT', 'updateapplicationstatus', moveTo(records)),
  on('POST', 'addcomment', addComment(records)),
  on('POST', 'getcommentdetails', listOf(records, 'comments')),
  on('POST', 'getactivity', listOf(records, 'activities')),
];
