import { useState } from 'react';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { check, matches, required, type Values } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { dayInIndia } from '../../core/text/dates';
import { choices, genders, yesOrNo } from '../../modules/choices';

export const relationships = choices({
  self: 'Self',
  spouse: 'Spouse',
  child: 'Child',
  parent: 'Parent',
  grandParent: 'Grand Parent',
  inLaw: 'In-Law (Father, Mother)',
});

export const familyMemberFields = insuranceFields([
  textField('relationship', 'Relationship *', {
    kind: 'chips',
    options: relationships,
    missing: 'Please select relationship.',
  }),
  textField('pincode', 'Pin Code', {
    missing: 'Pin Code is Required',
    formats: [matches(Regex.PINCODE, 'Pin Code must be 6 digits')],
    emptied: 'wrong',
  }),
  textField('gender', 'Gender *', { kind: 'chips', options: genders, missing: 'Please select Gender' }),
  textField('dateOfBirth', 'Date of Birth', {
    kind: 'date',
    missing: 'DOB is Required.',
    formats: [
      check(day => String(day) >= '1900', 'Please select valid date'),
      check(day => String(day) <= String(dayInIndia()), 'Date cannot be in the future'),
    ],
  }),
  textField('goodHealth', 'Are you of Good health?', {
    kind: 'chips',
    options: yesOrNo,
    missing: 'Please select if you are in good health.',
  }),
  textField('existingHealthIssues', 'Existing Health Issues', {
    kind: 'chips',
    many: true,
    // A member who is opened again shows what he has.
    startsEmpty: false,
    options: choices({
      diabetes: 'Diabetes',
      bp: 'Blood Pressure',
      surgery: 'Any Surgery',
      thyroid: 'Thyroid',
      asthma: 'Asthma',
      others: 'Others',
    }),
    missing: 'Please select existing health issues.',
  }),
  {
    name: 'goodHealthDetails',
    kind: 'textarea',
    label: 'Existing Health Condition Details',
    maxLength: 300,
    rules: ({ goodHealth }) =>
      goodHealth === 'no' ? [required('Please provide details of existing health conditions.')] : [],
  },
]);

export interface FamilyMember {
  id: string;
  /** Once his form was complete. No server takes it yet. */
  values?: Values;
}

const newMember = (count: number): FamilyMember => ({ id: `cardId${count}` });

/** Whom a family floater insures. The list begins with one card, and no card gets the number of another. */
export function useFloaterFamily() {
  const [{ members }, setFamily] = useState({ members: [newMember(1)], count: 1 });
  const change = (next: (members: FamilyMember[]) => FamilyMember[]) =>
    setFamily(family => ({ ...family, members: next(family.members) }));
  return {
    members,
    add: () =>
      setFamily(family => ({
        members: [...family.members, newMember(family.count + 1)],
        count: family.count + 1,
      })),
    remove: (gone: string) => change(all => all.filter(({ id }) => id !== gone)),
    keep: (id: string, values: Values) => change(all => all.map(one => (one.id === id ? { ...one, values } : one))),
  };
}
