/*
 * Builds the address fields of a common form: three lines and a pin code each for the current,
 * permanent and office address. A form calls `applicantAddressFields` once with its look and gets
 * a function that takes the stored record and returns the fields. The current and permanent groups
 * go through `sameAddress` together, while the office group is simply added after them.
 */
import type { Values } from '../../core/base/values';
import { isKnownPincode, pincodeField, sameAddress } from '../../core/form/blocks/address';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import type { Habit } from '../../core/form/habits';
import { matches, maxLength } from '../../core/form/rules';

/**
 * Ends in `*`, so the empty text matches too. "Flat 4, (B)" matches, "12/4 Main Road" does not
 * because of the slash.
 */
const lineFormat = matches(/^[\w\s",():#-]*$/, 'Please Enter Valid Format. Only allows (_",():#-)');
/**
 * The hyphen has to stay last in the brackets, or it would mean a range of characters. The `+`
 * asks for at least one character.
 */
export const lineWithSlash = matches(/^[\w\s",():#/-]+$/, 'Please Enter Valid Format. Only allows (_",():#-/)');

interface Look {
  /** The format of the permanent address's second and third line. */
  permanentFormat?: typeof lineFormat;
  /** What stands behind the labels of pin codes. */
  star?: string;
  /**
   * Goes to the address lines only; the pin code field does not get it.
   */
  habits?: readonly Habit[];
}

const isSame = 'current_permanent_add_same';

/** A pin code that the servers have is theirs to change. */
const locked =
  (name: string, known: unknown) =>
  ({ [name]: held }: Values) =>
    Boolean(known) && held === known;

/**
 * The defaults fill in only what is undefined, so a `star` of '' stays empty and the label ends in
 * plain "Pincode".
 */
export const applicantAddressFields =
  ({ permanentFormat = lineFormat, star = ' *', habits = ['capitalizeFirst'] }: Look = {}) =>
  (record: Values): Field[] => {
    const address = (key: string, label: string, format = lineFormat, pincode?: More): Field[] => [
      ...[1, 2, 3].map(at =>
        textField(`${key}_add_${at}`, `${label} Address ${at} *`, {
          missing: `${label} Address ${at} is Required`,
          formats: [maxLength(40, `${label} Address ${at} should not be more than 40`), at === 1 ? lineFormat : format],
          emptied: 'wrong',
          maxLength: 40,
          habits,
        }),
      ),
      pincodeField(`${key}_pincode`, `${label} Pincode${star}`, {
        missing: `${label} Pincode is Required`,
        wrong: `${label} Pincode should be 6 Digits`,
        emptied: 'wrong',
        ask: isKnownPincode,
        ...pincode,
      }),
    ];
    // With a stored 560001 the field is read-only while it holds that same value; without a stored
    // pin code it stays open. The comparison is strict, so text and number never count as equal.
    const current = address('curr', 'Current', lineFormat, { readOnly: locked('curr_pincode', record.curr_pincode) });
    const permanent = address('per', 'Permanent', permanentFormat);
    return [
      ...sameAddress(isSame, 'Permanent Address is same as Current Address.', current, permanent),
      ...address('off', 'Office', lineFormat, { readOnly: locked('off_pincode', record.off_pincode) }),
    ];
  };
