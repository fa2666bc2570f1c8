/*
 * Answers two requests about an insurance application: which insurers can be chosen, and the
 * proposal to read through. The proposal joins the labelled fields of each person with the
 * attachments. The `labels` table decides which stored fields appear and in what order. Both
 * requests find their application through `ofRecord`.
 */
import type { Values } from '../../src/core/base/values';
import { getInsurers, getProposal } from '../../src/core/requests/modules/insurers';
import { dayInIndia } from '../../src/core/text/dates';
import type { Call } from '../backend';
import { insurers } from '../demo/insurers';
import { portrait } from '../demo/pictures';
import type { ModuleRecord } from '../demo/policies';
import { accept, onInsurance } from './common';
import { records } from './insurance';
import { ofRecord } from './keeper';

/** What a coordinator reads of each person, by its section. */
const labels: [section: string, names: Record<string, string>][] = [
  [
    'basicDetails',
    {
      first_name: 'First Name',
      last_name: 'Last Name',
      gender: 'Gender',
      dob: 'Date of Birth',
      mobile_no: 'Mobile Number',
      email: 'Email',
      pan: 'PAN',
    },
  ],
  ['familyDetails', { marital_status: 'Marital Status', father_first_name: 'Father Name' }],
  ['addressMaster permanent', { line1: 'Address', pincode: 'Pin Code', city: 'City', state: 'State' }],
  [
    'occupationDetailsMaster',
    { occupation_type: 'Occupation', company_name: 'Company', annual_income: 'Annual Income' },
  ],
];

/**
 * Only text that starts like a timestamp, such as '1990-04-02T', is turned into a day; a plain
 * '1990-04-02' and any other value pass unchanged.
 */
const said = (value: unknown) => (/^\d{4}-\d\d-\d\dT/.test(String(value)) ? dayInIndia(String(value)) : value);

/**
 * Each field becomes an object of its own with the label as key, and a missing value becomes null.
 * A person thus yields 16 entries in a fixed order, and two people 32 in one flat list.
 */
const fieldsOf = ({ profiles }: ModuleRecord): Values[] =>
  profiles.flatMap(({ sections }) =>
    labels.flatMap(([section, names]) =>
      Object.entries(names).map(([name, label]) => ({ [label]: said(sections[section]?.[name]) ?? null })),
    ),
  );

/** The documents that were uploaded for an application; one without any has the demo's photo. */
function attachmentsOf({ id }: ModuleRecord, { documents }: Call['world']) {
  // Deleted documents stay in the store with a flag, so they have to be left out here.
  const stored = [...documents.insurance.values()].filter(
    ({ applicationId, deletedFlag }) => Number(applicationId) === id && !deletedFlag,
  );
  if (!stored.length)
    return [
      { header: 'Passport size photo', content: portrait('#d09a70', '#2a1a14', '#0165e1'), file_name: 'photo.svg' },
    ];
  // Only the last extension is cut for the header: 'pan.card.pdf' becomes 'pan.card'.
  return stored.map(({ content, name }) => ({ header: name.replace(/\.\w+$/, ''), content, name }));
}

/**
 * The first two insurers, at positions 0 and 1, are marked as recommended, so the order of the
 * demo list matters.
 */
export const insurance = [
  onInsurance(
    getInsurers,
    ofRecord(records, () =>
      accept(
        'Insurers found',
        insurers.map(({ id, name, channel }, at) => ({ id, name, status: channel, recommended: at < 2 })),
      ),
    ),
  ),
  onInsurance(
    getProposal,
    ofRecord(records, (record, { world }) =>
      accept('', { fields: fieldsOf(record), attachments: attachmentsOf(record, world) }),
    ),
  ),
];
