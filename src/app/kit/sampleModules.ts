/*
 * Gives ModuleForms its two sets of sample fields, with option lists and lookups that are answered
 * on the device. insuranceFields and realEstateFields take the plain lists and return what the
 * form draws. Some fields hang on others: their when, compute and options functions read the
 * current answers by field name, so those names and the option ids have to stay in step.
 */
import { insuranceFields, realEstateFields } from '../../core/form/moduleFields';
import { check, exactLength, matches, required, uploaded } from '../../core/form/rules';
import type { Option } from '../../core/records/common';
import { fileTypes } from '../../core/tables/fileTypes';
import { Regex } from '../../core/tables/patterns';
import { ageInYears } from '../../core/text/dates';

/**
 * Turns an object into options. Object keys are strings, so 61 becomes the id '61', and keys that
 * look like whole numbers come out in ascending order, whatever order they are written in.
 */
const choices = (texts: Record<string, string>): Option[] =>
  Object.entries(texts).map(([id, value]) => ({ id, value }));

const yesNo = choices({ yes: 'Yes', no: 'No' });

/**
 * Turning 18 is enough: an age of 18 passes and 17 fails.
 */
const isAdult = check(day => ageInYears(String(day)) >= 18, 'Age must be 18 or older');

export const sampleInsurance = insuranceFields([
  {
    name: 'panNumber',
    kind: 'text',
    label: 'PAN *',
    maxLength: 10,
    rules: [required('PAN No. is Required.'), matches(Regex.PAN, 'Invalid PAN format')],
  },
  { name: 'mobileNumber', kind: 'number', label: 'Mobile Number', readOnly: true },
  { name: 'firstName', kind: 'text', label: 'First Name *', rules: [required('First Name is Required.')] },
  { name: 'dob', kind: 'date', label: 'Date of Birth', rules: [required('DOB is Required.'), isAdult] },
  {
    name: 'age',
    kind: 'computed',
    label: 'Age',
    // Without a date the age is an empty text, as there is nothing to count from.
    compute: ({ dob }) => (dob ? `${ageInYears(String(dob))} years` : ''),
  },
  {
    name: 'existingHealthIssues',
    kind: 'chips',
    many: true,
    label: 'Existing Health Issues',
    options: choices({ diabetes: 'Diabetes', bp: 'Blood Pressure', thyroid: 'Thyroid' }),
  },
  { name: 'goodHealth', kind: 'chips', label: 'Are you of Good health?', options: yesNo },
  {
    name: 'goodHealthDetails',
    kind: 'textarea',
    label: 'Existing Health Condition Details',
    // Compares with the id from yesNo, not with the label 'No'; until the question is answered the
    // details stay hidden.
    when: ({ goodHealth }) => goodHealth === 'no',
  },
  {
    name: 'pan',
    kind: 'file',
    label: 'Pan *',
    accept: fileTypes('images', 'pdf', 'audio'),
    document: { documentTypeId: 2, applicationId: 7001, profileId: 8001 },
    rules: [uploaded('Pan is required')],
  },
]);

/**
 * Keyed by the ids of propertyCityId: 11 has one project and 12 has two. A new city needs an entry
 * here, or its lookup gives undefined.
 */
const projects: Record<string, Option[]> = {
  11: [{ id: 501, value: 'Sahyadri Heights - Narmada Builders' }],
  12: [
    { id: 601, value: 'Marine Court - Konkan Homes' },
    { id: 602, value: 'Palm Residency - Konkan Homes' },
  ],
};

const banks = ['Deccan Cooperative Bank', 'Konkan Gramin Bank'];

/**
 * Matches a part of the name, whatever the case: 'kon' finds one bank, while 'bank' or an empty
 * text finds both.
 */
const findBanks = async (text: string) =>
  banks.filter(name => name.toLowerCase().includes(text.toLowerCase())).map(name => ({ name }));

export const sampleRealEstate = realEstateFields([
  {
    name: 'mobile',
    kind: 'number',
    label: 'Customer Mobile Number *',
    rules: [exactLength(10, 'Mobile No. Should Be 10 Digits.')],
  },
  {
    name: 'propertyCityId',
    kind: 'picker',
    label: 'Property City *',
    options: [
      { id: 11, value: 'Pune' },
      { id: 12, value: 'Mumbai' },
    ],
    rules: [required('Property City is required')],
  },
  {
    name: 'propertyId',
    kind: 'picker',
    label: 'Property Name',
    options: async ({ propertyCityId }) => projects[String(propertyCityId)],
    optionsBy: ['propertyCityId'],
    when: ({ propertyCityId }) => Boolean(propertyCityId),
    rules: [required('Property Name is required')],
  },
  {
    name: 'propertyPurposeId',
    kind: 'chips',
    label: 'Purpose',
    options: choices({ 61: 'Buy', 62: 'Rent' }),
  },
  {
    name: 'modeOfSalary',
    kind: 'chips',
    label: 'Mode of Salary',
    options: choices({ bank_transfer: 'Bank Transfer', cash: 'Cash' }),
  },
  {
    name: 'bankName',
    kind: 'search',
    label: 'Salary Account Bank Name',
    search: findBanks,
    when: ({ modeOfSalary }) => modeOfSalary === 'bank_transfer',
  },
  { name: 'budget', kind: 'number', label: 'Budget' },
  { name: 'statusDate', kind: 'moment', label: 'Date' },
  { name: 'pincode', kind: 'pincode', label: 'Pin Code', cityName: 'city', stateName: 'state' },
  { name: 'remarks', kind: 'textarea', label: 'Remarks' },
  {
    name: 'agreement',
    kind: 'file',
    label: 'Agreement',
    note: '<b>Note:</b> changing the file replaces the earlier one.',
    document: { documentTypeId: 8, applicationId: 9001 },
  },
]);
