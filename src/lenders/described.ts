import type { Values } from '../core/base/values';
import { describedForm } from '../core/form/fromServer/describedForm';
import type { Dialect } from '../core/form/fromServer/describedRules';
import { ifAny } from '../core/form/rules';
import type { LenderSpecificDetails } from '../core/records/application';
import type { LenderFormField } from '../core/records/lenderFormField';
import { type About, applicationId, type Known } from './lenderForm';
import { loadQuestions } from './questions';

export interface Described {
  questions: readonly LenderFormField[];
}

/** For the `load` of a lender that asks otherwise for each kind of loan. */
export const loadDescribed = (about: Known) =>
  loadQuestions(about, about.application.lender_name, {
    lead_application_id: applicationId(about),
    product_category_id: categoryOf(about),
  });

/** The kind of loan as requests name it: as the lead does, if that names it at all. */
export const categoryOf = ({ lead, category }: Known) => lead.product_category_id || category;

/** The fields of a whole form that the CRM describes: its description is in `found`. */
export const describedFields = ({ found, lead, application }: About<Described>, dialect?: Dialect) =>
  describedForm(
    found.questions?.map(one => (one.name === 'total_employment_vintage_in_years' ? { ...one, type: 'number' } : one)),
    { leadId: lead.leadId, lenderName: application.lender_name },
    dialect,
  ).fields;

/** For `own`: these answers go out as the form holds them, a choice by its id. Only amounts are numbers. */
export const sentAsHeld =
  (names: readonly string[]): Dialect['own'] =>
  ({ name, is_comma_separated }) =>
    names.includes(name) && !is_comma_separated ? { send: ifAny } : {};

/** A described form is shown and checked whole, and the answers named here alone go to the lender. */
export const answersNamed = (values: Values, ...names: string[]) =>
  Object.fromEntries(names.map(name => [name, values[name]]));

/** The manager who was chosen before the form. */
export const managerOf = ({ rmId, rmBranch, rmBranchCode }: LenderSpecificDetails) => ({
  rm_id: rmId,
  rmBranch,
  rmBranchCode,
});
