import { choices, texts, yesOrNo } from '../../core/form/blocks/choice';
import { pastDateField } from '../../core/form/blocks/person';
import type { Field } from '../../core/form/field';
import { insuranceFields } from '../../core/form/moduleFields';
import { matches } from '../../core/form/rules';
import type { Id } from '../../core/records/common';
import { type InsuranceGroup, insurancePurpose } from '../../core/tables/insurance';
import { Regex } from '../../core/tables/patterns';
import { startOfDay } from '../../core/text/dates';
import { textOf } from '../../core/text/words';

const onlyLetters = [matches(Regex.PANVAL, 'Only characters and spaces are allowed')];

const life: InsuranceGroup[] = ['life'];
const persons: InsuranceGroup[] = ['life', 'health'];
const vehicle: InsuranceGroup[] = ['vehicle'];

/** The fields in the order of the form. None has to be filled in; a text that was cleared still has to be in its form. */
const fields: (Field & { groups?: InsuranceGroup[] })[] = [
  { name: 'vehicleDetails', kind: 'text', label: 'Vehicle Details', groups: vehicle },
  { name: 'carType', kind: 'chips', label: 'Car Type', options: choices({ old: 'Old', new: 'New' }), groups: vehicle },
  { name: 'carMakeModel', kind: 'text', label: 'Car Make/Model', groups: vehicle },
  { name: 'registrationNo', kind: 'text', label: 'Registration No.', groups: vehicle },
  {
    name: 'policyNo',
    kind: 'text',
    label: 'Existing Policy number',
    rules: [matches(/^[a-z\d]+$/i, 'Only alphanumeric characters are allowed')],
  },
  { name: 'insurerName', kind: 'text', label: 'Insurer Name', rules: onlyLetters, groups: life },
  { name: 'planName', kind: 'text', label: 'Plan Name', rules: onlyLetters, groups: persons },
  {
    name: 'sumAssured',
    kind: 'number',
    label: 'Sum Assured',
    // The server keeps the sum as a text, and none as 0.
    start: ({ sumAssured }) => (Number(textOf(sumAssured)) === 0 ? undefined : textOf(sumAssured)),
    groups: persons,
  },
  {
    name: 'policyStatus',
    kind: 'chips',
    label: 'Policy Status',
    options: texts('Inforce', 'Lapse', 'Postponed', 'Declined'),
    groups: persons,
  },
  {
    ...pastDateField('issueDate', 'Issue Date', { optional: true, send: day => day && startOfDay(day) }),
    groups: life,
  },
  {
    name: 'goodHealth',
    kind: 'chips',
    label: 'Is assured of good health?',
    options: yesOrNo,
    // The form alone knows `asksHealth`: the details are asked for once "no" was chosen anew.
    brings: answer => ({ asksHealth: answer === 'no' }),
    groups: persons,
  },
  {
    name: 'healthDetails',
    kind: 'textarea',
    label: 'Existing Health Condition Details',
    maxLength: 300,
    when: ({ asksHealth }) => asksHealth === true,
  },
];

/** What is asked of a policy that a person holds already, by the type of the new one. */
export const existingPolicy = (insuranceTypeId: Id | undefined) => {
  const group = insurancePurpose(insuranceTypeId)?.group;
  return insuranceFields(
    fields.map(({ groups, ...field }) =>
      groups && !(group && groups.includes(group)) ? { ...field, when: () => false } : field,
    ),
  );
};
