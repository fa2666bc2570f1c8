/*
 * Keeps the real estate leads: creates, lists, counts and reads them, and saves changes to their
 * details, status and comments. The records live in the world and are changed in place, so the
 * next request sees each change. Requests about one lead mostly run through the helpers of
 * `keeper`, which find the record and refuse an unknown one. `whole` shapes a full lead and
 * `rowOf` a list row.
 */
import type { Values } from '../../src/core/base/values';
import { getRealEstateStageCounts } from '../../src/core/requests/modules/stageCounts';
import { RealEstateStage } from '../../src/core/tables/moduleStages';
import type { Call, Row } from '../backend';
import { fillIn, type ModuleRecord, newRealEstateRecord } from '../demo/policies';
import { described } from '../demo/property';
import { accept, onInsurance, onRealEstate } from './common';
import {
  addComment,
  countsOf,
  keepSection,
  listed,
  listOf,
  moveTo,
  nextId,
  ofRecord,
  type Records,
  recordsFor,
  type Stages,
} from './keeper';

/**
 * Hands out the world's own array, not a copy: changes made to its records are the way they are
 * saved.
 */
export const records: Records = world => world.realEstate;

/**
 * Several statuses share a stage: 2 and 18 are new leads, 3 and 9 site visits, 4 and 10
 * follow-ups. A status without an entry would be found under no named stage.
 */
const stages: Stages = {
  2: RealEstateStage.NEW_LEADS,
  3: RealEstateStage.SITE_VISIT,
  4: RealEstateStage.FOLLOW_UP,
  5: RealEstateStage.MEETING,
  9: RealEstateStage.SITE_VISIT,
  10: RealEstateStage.FOLLOW_UP,
  13: RealEstateStage.TOKEN_LEADS,
  14: RealEstateStage.BOOKED_LEADS,
  15: RealEstateStage.DEAD_POOL,
  17: 'Closed',
  18: RealEstateStage.NEW_LEADS,
  25: RealEstateStage.DRAFT_LEADS,
};

/** An application's own status says more than the stage that its lead is listed under. */
export const labels: Stages = {
  2: 'OTP Pending',
  3: 'Site Visit',
  4: 'Follow Up',
  5: 'Meeting',
  9: 'Revisit',
  10: 'Negotiation',
  13: 'Token Received',
  14: 'Booked',
  15: 'Dead Pool',
  17: 'Closed',
  18: 'New Lead',
  25: 'Draft',
};

/**
 * Pairs a path with the section it saves. For an address, `keepSection` adds the type from the
 * body, so 'addressMaster' becomes 'addressMaster current' or 'addressMaster permanent'.
 */
const sections = [
  ['updatebasicdetails', 'basicDetails'],
  ['updateoccupationdetails', 'occupationDetails'],
  ['updateaddressdetails', 'addressMaster'],
] as const;

/**
 * Builds the nested form in which a single lead is sent. The first profile counts as the customer.
 */
function whole({ id, statusId, createdAt, master, profiles }: ModuleRecord) {
  const [customer] = profiles;
  // The fallback lets a record without profiles through: its details are then undefined and its
  // address list empty.
  const {
    basicDetails,
    occupationDetails,
    'addressMaster current': current,
    'addressMaster permanent': permanent,
  } = customer?.sections ?? {};
  const { propertyTypeId, propertyPurposeId } = master;
  // One id serves as lead and application alike, which is why `ofRecord` can look up either of
  // them.
  return {
    leadMaster: {
      leadId: id,
      profileId: customer?.id,
      createdOn: createdAt,
      veriByMobEmail: 'N',
      propertyTypeId,
      propertyPurposeId,
    },
    applicationMaster: {
      ...master,
      ...described(master),
      applicationId: id,
      leadId: id,
      appStatusId: statusId,
      appStatusDescription: labels[statusId],
    },
    basicDetails,
    occupationDetails,
    addressMaster: [current, permanent].filter(Boolean),
  };
}

/**
 * A row shows the stage where `whole` shows the status's own label: status 9 is listed as a site
 * visit but reads 'Revisit' in the full lead.
 */
function rowOf({ id, statusId, createdAt, master, profiles }: ModuleRecord) {
  const { cityDescription: city, propertyDescription: projectName, leadOwner } = described(master);
  return {
    ...profiles[0]?.sections.basicDetails,
    leadId: id,
    applicationId: id,
    leadCreationDate: createdAt,
    leadStatus: stages[statusId],
    product: 'Real Estate',
    city,
    projectName,
    leadOwner,
  };
}

/**
 * Takes one id or a list, as numbers or text: asked for ['5', '7'], a value of 7 passes. When
 * nothing is asked, every value passes.
 */
const isAmong = (asked: unknown, value: unknown) => !asked || [asked].flat().map(Number).includes(Number(value));

function listing(call: Call) {
  const { body } = call;
  const { subproduct, city, project, status } = body;
  const found = recordsFor(records, call).filter(
    ({ master, statusId }) =>
      isAmong(subproduct, master.propertyTypeId) &&
      isAmong(city, master.cityId) &&
      isAmong(project, master.propertyId) &&
      isAmong(status, statusId),
  );
  // `status` above holds status ids, while `listed` reads the stage from `lead_status` in the same
  // body. Without a `pageId` the first ten are sent.
  return accept('', listed(found, stages, body, Number(body.pageId ?? 1)).map(rowOf));
}

/**
 * The keys are the names sent to the client, the values are compared with `stages`. 'Closed' must
 * therefore stay the same text in both.
 */
const countedStages = {
  All_Leads: 'all',
  draft_leads: RealEstateStage.DRAFT_LEADS,
  new_leads: RealEstateStage.NEW_LEADS,
  site_visit: RealEstateStage.SITE_VISIT,
  follow_up: RealEstateStage.FOLLOW_UP,
  token_leads: RealEstateStage.TOKEN_LEADS,
  booked_leads: RealEstateStage.BOOKED_LEADS,
  dead_pool: RealEstateStage.DEAD_POOL,
  Closed: 'Closed',
};

function generate({ world, user, body }: Call) {
  const { leadMaster, applicationMaster, basicDetails, occupationDetails, addressMaster = [] } = body;
  // Where both parts have a field of the same name, the one from `leadMaster` wins.
  const master = { ...applicationMaster, ...leadMaster };
  // The new id is one above the highest: after 1040 comes 1041. It must be taken from the list
  // before the record is added.
  const record = newRealEstateRecord(nextId(world.realEstate), applicationMaster.appStatusId, master);
  // Builds the same section names that `keepSection` uses, so the addresses can be edited later.
  // Of two addresses with one type, the later stays.
  const places = addressMaster.map((address: Values) => [`addressMaster ${address.addressType}`, address]);
  for (const profile of record.profiles)
    fillIn(profile, { basicDetails, occupationDetails, ...Object.fromEntries(places) });
  // The owner is what lets a partner find the lead again, since `recordsFor` compares it with his
  // id. Adding at the front puts the newest lead first in lists.
  world.realEstate.unshift(Object.assign(record, { owner: user.id }));
  return accept('Lead created successfully', whole(record));
}

const on = (method: Row['method'], path: string, answer: Row['answer']) =>
  onRealEstate({ method, path: `realestate/${path}` }, answer);

export const realestate = [
  ...sections.map(([path, section]) => on('PUT', path, keepSection(records, section))),
  on(
    'PUT',
    'updateapplicationdetails',
    ofRecord(records, (record, { body }) => {
      // Fields that the body does not name are kept. An `applicationId` that comes along ends up
      // in `master` too, but `whole` sets its own after spreading it.
      record.master = { ...record.master, ...body };
      return accept('Details saved successfully', whole(record).applicationMaster);
    }),
  ),
  on('POST', 'generate_lead', generate),
  onInsurance(getRealEstateStageCounts, call =>
    accept('', [countsOf(recordsFor(records, call), stages, countedStages)]),
  ),
  on('POST', 'leadlisting', listing),
  on(
    'POST',
    'lead_details',
    ofRecord(records, record => accept('', whole(record))),
  ),
  on('PUT', 'updateapplicationstatus', moveTo(records)),
  on('POST', 'addcomment', addComment(records)),
  on('POST', 'getcommentdetails', listOf(records, 'comments')),
  on(
    'POST',
    'getactivity',
    ofRecord(records, ({ activities }) =>
      accept(
        '',
        activities.map(({ message, createdAt, ...entry }) => ({
          ...entry,
          description: message,
          updatedDate: createdAt,
        })),
      ),
    ),
  ),
];
