import { useEffect, useState } from 'react';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { check, matches, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { dayInIndia } from '../../core/text/dates';
import { choices, genders, yesOrNo } from '../../modules/choices';
import type { OpenForms } from '../../modules/record';
import { type FieldForm, fieldForm } from '../../ui/form/fieldForm';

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

export type FamilyMember = readonly [id: string, form: FieldForm];

/** No card gets the number of another. */
let cards = 0;
const newMember = (): FamilyMember => [`cardId${++cards}`, fieldForm(familyMemberFields)];

/** Whom a family floater insures. The list begins with one card; `forms` keeps what is known of each, as no server takes it yet. */
export function useFloaterFamily(forms: OpenForms) {
  const [members, setMembers] = useState<readonly FamilyMember[]>(() => (forms.size ? [...forms] : [newMember()]));
  useEffect(() => {
    forms.clear();
    for (const [id, form] of members) forms.set(id, form);
  }, [forms, members]);
  return {
    members,
    add: () => setMembers(all => [...all, newMember()]),
    remove: (gone: FamilyMember) => setMembers(all => all.filter(one => one !== gone)),
  };
}
