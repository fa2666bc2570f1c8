/*
 * Describes the first KYC step: a partner's names, mobile numbers and email. The field list is
 * built by a function that takes the labels and extra fields, so other forms can ask for the same
 * person in their own words. Values start from the stored record, except for the mobile number,
 * which the store may override. On saving, the typed values are laid over the whole record, as
 * this step keeps its data flat.
 */
import type { Values } from '../../core/base/values';
import { mobileField } from '../../core/form/blocks/mobile';
import { emailField } from '../../core/form/blocks/person';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { check, matches, maxLength } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { saveKycBasicInfo } from '../../core/requests/kyc';
import { store } from '../../core/store/store';
import { Regex } from '../../core/tables/patterns';
import { givenMobile } from '../../core/text/mobile';
import { capitalizeWord } from '../../core/text/words';
import type { KycStep } from './kycStep';

/**
 * The star follows `optional`: "First Name (as per Aadhaar) *" but "Middle Name (as per Aadhaar)".
 * `more` is spread last and may replace the formats.
 */
const nameField = (name: string, title: string, wrong: string, more?: More) =>
  textField(name, `${title} (as per Aadhaar)${more?.optional ? '' : ' *'}`, {
    look: 'capitalize',
    missing: `${title} is Required.`,
    formats: [maxLength(100, `${title} should not be more than 100`), matches(Regex.ALLOWONLYCHAR, wrong)],
    send: capitalizeWord,
    ...more,
  });

/** A partner whom a manager has just added is known by the number that was verified. */
function ownMobile({ mobile }: Values) {
  // The store is read when the field starts, and its number counts only if both the id and the
  // mobile are there. Otherwise the record's own number is used.
  const { dmaId, dmaMobile } = store.getState().users.dmaFlow ?? {};
  return (dmaId && dmaMobile) || mobile;
}

/** What the forms that ask who a partner is say otherwise. */
interface PersonWords {
  mobile: string;
  otherMobile: string;
  /** Fields that stand before the numbers. */
  more?: readonly Field[];
}

/**
 * The own number is read-only and has no rules, so a partner can't be held up by a value he is
 * unable to change. The alternate one is compared as text, because one may be a number and the
 * other typed: 9876500001 and "9876500001" count as the same.
 */
export const partnerPersonFields = ({ mobile, otherMobile, more = [] }: PersonWords): readonly Field[] => [
  nameField('first_name', 'First Name', 'Please Enter Valid Input.'),
  nameField('middle_name', 'Middle Name', 'Please Enter Valid Middle Name', { optional: true }),
  nameField('last_name', 'Last Name', 'Please Enter Valid Input.'),
  ...more,
  mobileField('mobile', mobile, { rules: [], readOnly: true, start: ownMobile, send: Number }),
  mobileField('alternate_mobile', otherMobile, {
    optional: true,
    formats: [
      check(
        (value, { mobile }) => String(value) !== String(mobile),
        'Alternate Mobile No. should not be same as Mobile No.',
      ),
      matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Alternate Mobile No.'),
    ],
    // A stored 0 stands for no number. `givenMobile` keeps it from appearing as an entry that
    // would then fail the pattern.
    start: ({ alternate_mobile }) => givenMobile(alternate_mobile),
    send: Number,
  }),
  emailField('email', 'Email *', { readOnly: true }),
];

export const basicInfoFields = partnerPersonFields({
  mobile: 'Mobile Number *',
  otherMobile: 'Alternate Mobile Number',
});

export const basicInfo: KycStep = {
  name: 'step1',
  title: 'Basic Info',
  // Whoever has registered has a record: a reply without it would be saved over what is stored.
  complete: ({ basic_info_kyc_data }) => basic_info_kyc_data as Values | undefined,
  // The record isn't needed here: the fields are the same for each partner.
  sections: () => [{ fields: basicInfoFields }],
  save: async ({ id, record, values, continueLater }) => {
    // The order matters: typed values win over stored ones, entries that the form doesn't know
    // stay, and `RW` is false whatever the record says.
    const data = { ...record, ...values, RW: false, continueLater };
    return Boolean(await ask(saveKycBasicInfo, { param: url`${id}`, data }));
  },
};
