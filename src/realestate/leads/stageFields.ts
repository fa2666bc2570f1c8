/*
 * Says what each move to a stage asks for, and builds what is sent. stageFields picks the fields
 * by status: a reason for closing, a date, or a date with a whole booking. stageUpdate then fills
 * in null for every field that wasn't asked, so the body has the same shape for each stage.
 */
import type { Values } from '../../core/base/values';
import { chipsField, texts } from '../../core/form/blocks/choice';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { realEstateFields } from '../../core/form/moduleFields';
import { atLeast, check } from '../../core/form/rules';
import type { Id } from '../../core/records/common';
import { dayInIndia } from '../../core/text/dates';
import { number } from '../fields/optional';
import { bookingStages, datedStages, RealEstateStatusIds } from '../stages';

/**
 * A required amount. Unless another rule is given it must be above zero: '0' fails, '0.5' passes.
 */
const sum = (name: string, label: string, rule = check(value => Number(value) > 0, 'Must be a positive number')) =>
  number(name, label, { kind: 'decimal', optional: false, missing: `${label} is required`, formats: [rule] });

/**
 * Brokerage may be 0, though it can't be left empty.
 */
const notNegative = atLeast(0, 'Cannot be negative');

const closeReasons = texts(
  ...['Already Purchased', 'Plan Drop', 'Low Budget', 'Location Issue', 'Closed Lost', 'Not Interested'],
  ...['Fake Inquiry', 'Invalid Number', 'Broker'],
);
const closeReason = chipsField('closeReason', 'Select Reason', closeReasons, { missing: 'Reason required' });

/**
 * The first ten characters are the day, as in '2020-01-01', and such days sort rightly as text.
 * Only the day counts, so an hour of today that has gone by still passes.
 */
const statusDate = textField('statusDate', 'Date *', {
  kind: 'moment',
  missing: 'Mandatory Field',
  formats: [check(moment => String(moment).slice(0, 10) >= String(dayInIndia()), 'Date cannot be in the past')],
  // '2020-01-01T10:00' is sent as '2020-01-01 10:00'.
  send: moment => String(moment).replace('T', ' '),
});

const remarks: Field = { name: 'remarks', kind: 'textarea', label: 'Remarks', maxLength: 300 };

const booking = [
  textField('bookedApplicantName', 'Applicant Name'),
  textField('bookedTypology', 'Typology'),
  sum('bookedCarpetArea', 'Carpet Area'),
  textField('bookedProject', 'Project'),
  textField('bookedTower', 'Tower'),
  textField('bookedUnitNumber', 'Unit Number'),
  sum('bookedToken', 'Token'),
  sum('bookedAgreementValue', 'Agreement Value'),
  sum('bookedBrokeragePercent', 'Brokerage %', notNegative),
  sum('bookedBrokerageRs', 'Brokerage (Rs)', notNegative),
  textField('bookedPassbackIfAny', 'Passback if Any', { optional: true }),
];

/** What the move to a stage asks for. */
export function stageFields(status: number): Field[] {
  // Status 17 gives the reason and remarks, 13 gives thirteen fields, and 15, which is in neither
  // list, gives none.
  if (status === RealEstateStatusIds.CLOSED) return realEstateFields([closeReason, remarks]);
  if (bookingStages.includes(status)) return realEstateFields([statusDate, ...booking, remarks]);
  return datedStages.includes(status) ? realEstateFields([statusDate, remarks]) : [];
}

/**
 * Built from the fields themselves, so a new booking field gets its null without a change here. It
 * has to be spread before the values, or the nulls would wipe out the answers.
 */
const unasked = Object.fromEntries([statusDate, closeReason, ...booking, remarks].map(({ name }) => [name, null]));

/** The move to a stage as the server takes it: whole, with nulls for what nobody was asked. */
export const stageUpdate = (applicationId: Id | undefined, statusId: number, values: Values) => ({
  applicationId,
  statusId,
  ...unasked,
  ...values,
});
