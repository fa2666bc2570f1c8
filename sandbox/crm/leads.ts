import {
  addLead,
  assignLead,
  getAssignableStaff,
  getLeadCustomer,
  getLeadDetails,
  getManagers,
  getProductManagers,
  updateLead,
} from '../../src/core/requests/leads';
import { LeadStage } from '../../src/core/tables/leadStages';
import { Regex } from '../../src/core/tables/patterns';
import { ProductCategory } from '../../src/core/tables/products';
import { formatDate } from '../../src/core/text/dates';
import { type Call, ok, on, refuse } from '../backend';
import type { Lead } from '../demo/leads';
import { products } from '../demo/products';

const managers = [
  { id: 201, value: 'Neha Sharma' },
  { id: 211, value: 'Anil Deshpande' },
  { id: 212, value: 'Pooja Menon' },
  { id: 213, value: 'Karthik Subramanian' },
];

/** Personal loans have one manager, the others several. */
const managersOf = (category: number) => (category === ProductCategory.PERSONAL_LOAN ? managers.slice(0, 1) : managers);

const centralOps = ['Farida Khan', 'Gaurav Bhatia', 'Lakshmi Raghavan', 'Nilesh Gaikwad', 'Sneha Kulkarni'].map(
  (full_name, at) => ({ id: 203 + at * 10, full_name }),
);

/** Answers about the lead whose id follows the path, or stands in the body. */
export const ofLead = (answer: (lead: Lead, call: Call) => unknown) => (call: Call) => {
  const id = Number(/\d+/.exec(call.tail)?.[0] ?? call.body.id ?? call.body.lead_id);
  const lead = call.world.leads.find(other => other.id === id);
  return lead ? answer(lead, call) : refuse('Lead not found');
};

const categoryOf = ({ product_category_id }: Lead) =>
  products.flatMap(({ category }) => category).find(({ cat_id }) => cat_id === product_category_id);

const recordOf = (lead: Lead) => {
  const { details, otp, consent, owner, assignee, ...record } = lead;
  const category = categoryOf(lead);
  return {
    ...details,
    ...record,
    panno: details.pan,
    scope_type: category && 'score_type' in category ? category.score_type : undefined,
    category_name: category?.name,
    purpose_name: category?.purpose.find(({ purpose_id }) => purpose_id === lead.purpose_id)?.name,
    pelto_manager_name: managers.find(({ id }) => id === lead.pelto_lead_manager)?.value,
    lead_current_assignee: assignee,
  };
};

/** Product, customer and manager come with the first step; a lead may begin without a product. */
const beginning = ({
  mobile_no,
  product_id,
  product_category_id,
  category_purpose_id,
  pelto_lead_manager,
}: Call['body']) => ({
  mobile_no: String(mobile_no),
  product_id,
  product_category_id,
  purpose_id: category_purpose_id,
  pelto_lead_manager: Number(pelto_lead_manager),
});

const basicDetails = ['salutation', 'first_name', 'last_name', 'gender', 'pan', 'dob', 'email', 'pincode', 'city'];

export const hasBasicDetails = ({ details }: Lead) => basicDetails.every(name => details[name]) && details.is_consent;

/** Stores what the user brings as a new lead; gives its id. */
export function createLead({ world, user }: Call, lead: Omit<Lead, 'id' | 'owner' | 'createdAt'>) {
  const id = Math.max(...world.leads.map(other => other.id)) + 1;
  world.leads.unshift({ id, owner: user.id, createdAt: new Date().toISOString(), ...lead });
  return id;
}

export const answers = [
  on(addLead, call => {
    const { body } = call;
    if (!Regex.INDIAN_MOBILE_NUMBERS.test(body.mobile_no)) return refuse('Please enter a valid mobile number');
    const id = createLead(call, { lead_status: LeadStage.GENERATED, details: {}, ...beginning(body) });
    return ok({ code: 'SUCCESS', message: 'Lead created successfully', newLoanApplication: { id } });
  }),
  on(
    updateLead,
    ofLead((lead, { body }) => {
      if ('lead_type' in body) Object.assign(lead, beginning(body));
      else Object.assign(lead.details, body, body.dob && { dob: formatDate(body.dob, 'yyyy-mm-dd') });
      const complete = hasBasicDetails(lead);
      if ('is_consent' in body && !body.continue_later) {
        if (!complete) return refuse('Please fill all mandatory details');
        lead.lead_status = LeadStage.BUREAU;
      }
      return ok({ code: 'SUCCESS', message: 'Lead updated successfully' });
    }),
  ),
  on(
    getLeadDetails,
    ofLead(lead => ok({ leads: recordOf(lead) })),
  ),
  on(
    getLeadCustomer,
    ofLead(({ id, mobile_no, details }) => ok({ data: { ...details, id, mobile_no }, proinfo: {} })),
  ),
  on(getManagers, () => ok({ data: managers })),
  on(getProductManagers, ({ query }) => ok({ data: managersOf(Number(query.get('subproductid'))) })),
  on(getAssignableStaff, () => ok({ central_exec_list: centralOps })),
  on(
    assignLead,
    ofLead((lead, { body }) => {
      lead.assignee = body.user_id;
      return ok({ message: 'Lead assigned successfully' });
    }),
  ),
];
