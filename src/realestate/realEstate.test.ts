/*
 * Checks the rules of the real estate forms without drawing a page: what a new lead sends, which
 * fields are found wrong, what each stage asks for, and how filters and profiles are built. Most
 * tests take a plain record through startValues, as a form would, and then look at the errors or
 * at what sentValues makes of it.
 */
import { expect, test } from 'vitest';
import { checkFields } from '../core/form/checkFields';
import { sentValues, startValues } from '../core/form/field';
import { dayInIndia } from '../core/text/dates';
import { fieldForm } from '../ui/form/fieldForm';
import { newLeadBody } from './create/newLeadBody';
import { application } from './fields/application';
import { newCustomer } from './fields/basicDetails';
import { occupation } from './fields/occupation';
import { leadIn } from './lead';
import { narrowedBy } from './leads/filters';
import { profileOf } from './leads/profile';
import { stageFields, stageUpdate } from './leads/stageFields';

/**
 * Gives the message for each wrong field by its name, so {} means that nothing is wrong. The
 * record goes through startValues first, because checkFields works on a form's values and not on a
 * stored record.
 */
const wrongWith = (fields: Parameters<typeof checkFields>[0], record: object) =>
  Object.fromEntries(
    Object.entries(checkFields(fields, startValues(fields, { ...record }))).map(([name, error]) => [
      name,
      (error as Error).message,
    ]),
  );

test('a new lead goes out whole, the current address first, and waits for its OTP only with a property', () => {
  const owner = { mobileNumber: '9822012345', propertyTypeId: 41, propertyPurposeId: 61, cityId: 4, propertyId: 441 };
  const customer = { firstName: 'Meenal', lastName: 'Joshi', pincode: '411001', city: 'Pune', state: 'Maharashtra' };
  const body = newLeadBody({ ...owner, teamId: null }, customer);
  expect(body).toMatchObject({
    leadMaster: { propertyPurposeId: 61, propertyTypeId: 41, veriByMobEmail: 'N' },
    applicationMaster: { propertyId: 441, cityId: 4, appStatusId: 2, teamId: null, budget: null },
    basicDetails: { firstName: 'Meenal', mobileNumber: '9822012345', alternateMobile: null },
    occupationDetails: { occupationType: null, workExpCurrCompany: null },
    addressMaster: [
      { addressType: 'current', line1: null, pincode: '411001', city: 'Pune' },
      { addressType: 'permanent', pincode: null },
    ],
  });
  // The city belongs to the address and must not be sent with the customer's details as well.
  expect(body.basicDetails).not.toHaveProperty('city');
  // Status 25 is WITHOUT_PROPERTY; with property 441 the same lead got 2, OTP_PENDING.
  expect(newLeadBody({ ...owner, propertyId: null }, customer).applicationMaster.appStatusId).toBe(25);
});

test('a new customer’s PAN may be missing, but not half there', () => {
  // A PAN that isn't in the record at all passes, while an empty text in the loop below counts as
  // a wrong one.
  expect(wrongWith(newCustomer, {})).not.toHaveProperty('pan');
  for (const pan of ['', 'ABCDE12345']) expect(wrongWith(newCustomer, { pan }).pan).toBe('Invalid PAN format');
});

test('a new customer’s pin code is whole: while a digit is missing, the last city is still there', () => {
  const place = { pincode: '40000', city: 'Mumbai', state: 'Maharashtra' };
  expect(wrongWith(newCustomer, place).pincode).toBe('Pincode must be 6 digits');
  expect(wrongWith(newCustomer, { ...place, pincode: '400001' })).not.toHaveProperty('pincode');
});

test('a stored application needs a property and a team, and is saved without what belongs to its lead', () => {
  const stored = { propertyTypeId: 41, propertyPurposeId: 61, cityId: 4, propertyId: 441, teamId: 3, leadOwnerId: 9 };
  expect(wrongWith(application, stored)).toEqual({});
  // An id of 0 stands for nothing chosen, so it fails as a missing one would.
  expect(wrongWith(application, { ...stored, propertyId: 0 })).toEqual({ propertyId: 'Property is required' });
  expect(wrongWith(application, { ...stored, cityId: 0 })).toEqual({ cityId: 'Property City is required' });
  // The budget loses its commas and becomes the number 6500000; priority, which the record lacks,
  // goes out as null.
  const sent = sentValues(application, startValues(application, { ...stored, budget: '65,00,000' }));
  expect(sent).toMatchObject({ propertyId: 441, teamId: 3, leadOwnerId: 9, budget: 6500000, priority: null });
  // Both were in the stored record, yet neither is sent.
  expect([sent.propertyTypeId, sent.propertyPurposeId]).toEqual([undefined, undefined]);
  expect(sent.leadSourceId).toBeNull();
});

test('once a colleague has chosen another property, what was typed of the last one is old', () => {
  const stored = { cityId: 3, propertyId: 342, teamId: 1, leadOwnerId: 9 };
  // The first form is only there to be typed into. What it holds is then given to a second form,
  // made of a newer record.
  const left = fieldForm(application, stored);
  left.put({ cityId: 4, budget: '7000000' });
  // Only the property differs from the stored record. The typed city 4 gives way to the stored 3,
  // while the typed budget stays, as it doesn't hang on the property.
  const now = { ...stored, propertyId: 352 };
  expect(fieldForm(application, now, left.typing()).values.get()).toMatchObject({ ...now, budget: '7000000' });
});

test('another occupation hides what was said of the last, and still sends it', () => {
  const stored = { company_name: 'Infosys Limited', itrFiledInYears: 3, industryOthers: '' };
  const record = { occupation_type: 'business', gstNumber: '27aapfu0939f1zv', ...stored };
  // The company's name and the years of tax returns are still sent after the change to 'business'.
  // Empty text goes out as null, and the GST number in capitals.
  const sent = sentValues(occupation, startValues(occupation, record));
  expect(sent).toMatchObject({ ...stored, gstNumber: '27AAPFU0939F1ZV', industryOthers: null, occupation: null });
});

test('each stage asks for its own, and the move tells of nothing else', () => {
  const names = (status: number) => stageFields(status).map(({ name }) => name);
  expect(names(17)).toEqual(['closeReason', 'remarks']);
  expect(names(18)).toEqual(['statusDate', 'remarks']);
  // The date, eleven booking fields and the remarks.
  expect(names(13)).toHaveLength(13);
  // These stages are neither dated nor bookings nor the closing one, so there is nothing to ask.
  expect([11, 15, 25].flatMap(names)).toEqual([]);

  // Taken from the clock in India, as the rule does, so that the test holds on any day and in any
  // time zone.
  const today = String(dayInIndia());
  // Everything is right but the carpet area of '0'. A brokerage of 0 rupees is allowed, and the
  // passback is left out because it is optional.
  const booked = {
    statusDate: `${today}T00:00`,
    bookedApplicantName: 'Meenal Joshi',
    bookedTypology: '2 BHK',
    bookedCarpetArea: '0',
    bookedProject: 'Sahyadri Heights',
    bookedTower: 'B',
    bookedUnitNumber: '1204',
    bookedToken: '100000',
    bookedAgreementValue: '7250000',
    bookedBrokeragePercent: '1.5',
    bookedBrokerageRs: 0,
  };
  const fields = stageFields(13);
  expect(wrongWith(fields, booked)).toEqual({ bookedCarpetArea: 'Must be a positive number' });
  // An emptied brokerage is missing, which is not the same as the 0 that passed above.
  expect(wrongWith(fields, { ...booked, bookedCarpetArea: 640, bookedBrokerageRs: '' })).toEqual({
    bookedBrokerageRs: 'Brokerage (Rs) is required',
  });
  expect(wrongWith(fields, { ...booked, bookedCarpetArea: 640, statusDate: '2020-01-01T10:00' })).toEqual({
    statusDate: 'Date cannot be in the past',
  });
  // closeReason isn't among the fields of stage 13, so its null comes from stageUpdate and not
  // from the form.
  const move = stageUpdate(7012, 13, sentValues(fields, startValues(fields, booked)));
  expect(move).toMatchObject({ applicationId: 7012, statusId: 13, statusDate: `${today} 00:00`, closeReason: null });
  expect(move).toMatchObject({ bookedBrokeragePercent: 1.5, bookedPassbackIfAny: null });
  // Two ids and fourteen nulls: even a stage without questions sends the whole body.
  expect(Object.keys(stageUpdate(7012, 15, {}))).toHaveLength(16);
});

test('a list is narrowed by what was chosen alone', () => {
  // Empty text and an empty list both count as not chosen; filterFlag goes out all the same.
  const none = { propertyTypeId: '', cityId: '', status: [], followUpFromDate: '' };
  expect(narrowedBy(none)).toEqual({ filterFlag: true });
  expect(narrowedBy({ ...none, propertyTypeId: 41, cityId: 4, propertyId: 441, status: [3, 4] })).toEqual({
    subproduct: [41],
    city: [4],
    project: 441,
    status: [3, 4],
    filterFlag: true,
  });
});

test('half a lead has a profile, and the lead’s own type counts', () => {
  // leadIn makes a lead out of no reply at all, with enough in it for the six sections.
  expect(profileOf(leadIn(), undefined)).toHaveLength(6);
  // The two types differ on purpose: 41 from leadMaster must win over the application's 42.
  const lead = leadIn({ leadMaster: { propertyTypeId: 41 }, applicationMaster: { propertyTypeId: 42, qualified: 0 } });
  expect(lead.applicationMaster.propertyTypeId).toBe(41);
  // Index 2 is 'Property Details', and 'Qualified' is its last row. The 0 has become empty text.
  expect(profileOf(lead, '')[2]?.rows.at(-1)).toEqual(['Qualified', '']);
});
