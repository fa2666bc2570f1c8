/*
 * Keeps the leads and answers the lists, cards and forms around them. A lead begins in createLead,
 * gathers details through updateLead and moves on by its lead_status. The list and the stage cards
 * both pass through isOfProduct and rowsAt, so they count by the same rules, with the filters
 * applied to the list alone. Handlers for a single lead are wrapped in ofLead, which finds it or
 * refuses. Leads are changed in place in world.leads, so the next request sees the result.
 */
import {
  addLead,
  assignLead,
  assignLeads,
  getAssignableStaff,
  getFilterLenders,
  getFilterStatuses,
  getLeadCustomer,
  getLeadDetails,
  getLeadList,
  getLeadProductTypes,
  getManagers,
  getProductManagers,
  getProfessionalFields,
  getStageCounts,
  saveLifeAssured,
  updateLead,
  updateLifeAssured,
} from '../../src/core/requests/leads';
import type { leadFilters } from '../../src/core/store/filters';
import { ScoreType } from '../../src/core/tables/bureau';
import { LeadStage, normalizeLeadStage } from '../../src/core/tables/leadStages';
import { Regex } from '../../src/core/tables/patterns';
import { ProductCategory, ProductTypeIds } from '../../src/core/tables/products';
import { LeadSource } from '../../src/core/tables/sourceOrStatusLabel';
import { dayInIndia, formatDate } from '../../src/core/text/dates';
import { type Call, ok, on, refuse } from '../backend';
import type { Application } from '../demo/applications';
import type { Lead } from '../demo/leads';
import { lenders } from '../demo/lenders';
import { cities } from '../demo/places';
import { products } from '../demo/products';
import { labelled, questionsFor } from '../demo/professional';
import { centralOps, managers, staffName } from '../demo/staff';
import { among, day, during, isAsked, type Narrowing, pageOf } from '../lists';
import { applicationsOf, leadsOf } from '../trade';
import { personOf, type World } from '../world';

/** Personal loans have one manager, the others several. */
const managersOf = (category: number) => (category === ProductCategory.PERSONAL_LOAN ? managers.slice(0, 1) : managers);

/** Answers about the lead whose id follows the path, or stands in the body. */
export const ofLead = (answer: (lead: Lead, call: Call) => unknown) => (call: Call) => {
  // The first run of digits in the path counts, so "/57/details" gives 57. Only a path without
  // digits lets the body speak, by id, lead_id or leadId in that order. If all are missing the id
  // is NaN, which equals no lead's id and ends in the refusal.
  const id = Number(/\d+/.exec(call.tail)?.[0] ?? call.body.id ?? call.body.lead_id ?? call.body.leadId);
  const lead = call.world.leads.find(other => other.id === id);
  return lead ? answer(lead, call) : refuse('Lead not found');
};

/**
 * Gives undefined for a lead without a product, which is why its callers read the category with ?.
 * or test it first.
 */
const categoryOf = ({ product_category_id }: Lead) =>
  products.flatMap(({ category }) => category).find(({ cat_id }) => cat_id === product_category_id);

/**
 * In these statuses there is no report to download yet; customerOf offers the download in any
 * other.
 */
export const beforeReport: string[] = [LeadStage.RAW, LeadStage.GENERATED, LeadStage.BUREAU];

/**
 * The named fields follow details and so win over fields of the same name there. Only leads of a
 * campaign get a source and an owner's name, since spreading false adds nothing.
 */
const customerOf = ({ id, mobile_no, lead_status, lead_made_by, owner, details }: Lead) => ({
  ...details,
  id,
  mobile_no,
  showdownload_report: !beforeReport.includes(lead_status),
  AgentId: owner,
  ...(lead_made_by === LeadSource.CAMPAIGN && { lead_source: 'Facebook', lead_owner_name: staffName(203) }),
});

const recordOf = (lead: Lead) => {
  // The parts named here are not sent as they are: details is spread flat, professional returns
  // with labels and assignee under another name. The rest goes on top of details, so the lead's
  // own id and status win.
  const { details, professional, otp, consent, cibil, owner, assignee, activities, comments, ...record } = lead;
  // A category that states a score type outranks the scope_type in the details, such as the one
  // that updateLead sets for an insurance lead.
  const category = categoryOf(lead);
  return {
    ...details,
    ...record,
    panno: details.pan,
    scope_type: category && 'score_type' in category ? category.score_type : details.scope_type,
    category_name: category?.name,
    purpose_name: category?.purpose.find(({ purpose_id }) => purpose_id === lead.purpose_id)?.name,
    professional_details: labelled(professional),
    pelto_manager_name: staffName(lead.pelto_lead_manager),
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

/**
 * Each of these must be filled before updateLead lets a consenting lead go on to the bureau; an
 * empty text counts as missing.
 */
const basicDetails = ['first_name', 'last_name', 'gender', 'pan', 'dob', 'email', 'pincode', 'city'];

/**
 * The result is truthy or falsy and not strictly a boolean: with all fields filled it is the value
 * of is_consent itself.
 */
export const hasBasicDetails = ({ details }: Lead) => basicDetails.every(name => details[name]) && details.is_consent;

/** Stores what the user brings as a new lead; gives its id. */
export function createLead({ world, user }: Call, lead: Omit<Lead, 'id' | 'owner' | 'createdAt'>) {
  // One above the highest id, so with 412 as the highest the next is 413, whatever the order of
  // the list. There must be a lead already, as Math.max of nothing is -Infinity.
  const id = Math.max(...world.leads.map(other => other.id)) + 1;
  // New leads go to the front. The parameter's type leaves out id, owner and createdAt, because
  // the spread after them would replace them.
  world.leads.unshift({ id, owner: user.id, createdAt: new Date().toISOString(), ...lead });
  return id;
}

/** Somebody whose credit is checked before anybody speaks of a loan. */
function checkCustomer(call: Call) {
  // Whatever else the body holds becomes the details.
  const { lead_id, mobile_no, ...details } = call.body;
  const known = call.world.leads.find(({ id }) => id === lead_id);
  // The new lead has no product category, and that is what makes isOfProduct put it in the list
  // without a product.
  if (!known) return createLead(call, { lead_status: LeadStage.BUREAU, mobile_no, details });
  // A repeated check lays the new details over the old ones and leaves the status alone.
  Object.assign(known, { mobile_no, details: { ...known.details, ...details } });
  return known.id;
}

/** The lists of these stages have a row for each application that stands there. */
const applicationStages: string[] = [
  LeadStage.FULFILLMENT,
  LeadStage.LOGIN,
  LeadStage.ACTION_PENDING,
  LeadStage.SANCTIONED,
  LeadStage.DISBURSED,
  LeadStage.PARTIALDISBURSED,
];

/**
 * Without an application the row stands for the lead itself and the fields from lead_app_id on are
 * undefined. The cibil_id is the lead's own id, given only once the report is paid. A lead that
 * nobody was assigned to shows its manager's name.
 */
const rowOf = (world: World, lead: Lead, application?: Application) => {
  const category = categoryOf(lead);
  const { first_name, middle_name, last_name, city, state, pincode, pan, dob, email, gender, loan_amount } =
    lead.details;
  return {
    id: lead.id,
    mobile_no: lead.mobile_no,
    createdAt: lead.createdAt,
    lead_made_by: lead.lead_made_by,
    first_name,
    middle_name,
    last_name,
    city,
    state,
    pincode,
    pan_no: pan,
    dob,
    email,
    gender,
    loan_amount,
    updatedAt: lead.updatedAt ?? lead.createdAt,
    lead_status: lead.lead_status,
    category_name: category?.name,
    product_icon: category?.icon,
    otp_verified: lead.otp === 'verified' ? 'YES' : null,
    cibil_id: lead.cibil === 'paid' ? lead.id : null,
    skip_cibil_flag: lead.cibil === 'skipped',
    lead_current_assignee_name: staffName(lead.assignee ?? lead.pelto_lead_manager),
    lead_owner_name: personOf(world, lead.owner)?.name,
    lead_app_id: application?.id,
    lender_name: lenders.find(({ id }) => id === application?.lender_id)?.name,
    bank_app_no: application?.bank_app_no,
    lan: application?.lan,
  };
};

function rowsAt(world: World, lead: Lead, stage: string) {
  // Outside the application stages a lead gives one row or none, and ALL takes each lead once,
  // however many applications it has.
  if (!applicationStages.includes(stage))
    return stage === LeadStage.ALL || lead.lead_status === stage ? [rowOf(world, lead)] : [];
  // An application in fulfillment has no status of its own yet, so the lead's status decides. At
  // the other stages the application's status counts alone: a lead with two applications at LOGIN
  // gives two rows.
  const isHere = ({ status }: Application) =>
    stage === LeadStage.FULFILLMENT ? !status && lead.lead_status === stage : status === stage;
  return applicationsOf(world, lead)
    .filter(isHere)
    .map(application => rowOf(world, lead, application));
}

/** Customers whose credit report was asked for without a product stand in a list of their own. */
export const isOfProduct = ({ product_id, product_category_id }: Lead, asked: string | null) =>
  asked ? String(product_id ?? ProductTypeIds.LOAN) === asked && product_category_id : !product_category_id;

/** Whether a lead's customer wants to be called on this day. */
const isFollowedUp = ({ activities = [] }: Lead, on: string) =>
  activities.some(({ comments }) => comments?.date && dayInIndia(String(comments.date)) === day(on));

/**
 * Each key is the name of a filter. The date asks for a follow-up on that day, while during is
 * given the last update, or the creation if there was none. The lender filter holds as soon as one
 * application is with a lender that was asked for.
 */
const narrowing = (lead: Lead, world: World): Narrowing<typeof leadFilters> => ({
  date: day => isFollowedUp(lead, day),
  ...during(lead.updatedAt ?? lead.createdAt),
  locationType: among(cities.find(({ name }) => name === lead.details.city)?.id),
  subproduct: among(lead.product_category_id),
  status: among(lead.lead_status),
  lender_id: asked => applicationsOf(world, lead).some(({ lender_id }) => among(lender_id)(asked)),
  dma_owner: among(lead.owner),
});

function listLeads(call: Call) {
  const { world, query } = call;
  // The filters judge leads, and only then does flatMap turn them into rows of the asked stage.
  // Pages are cut from rows, so a lead with three applications takes up three places. Without
  // product_id the list holds the leads that have no category; a lead with a category but no
  // product id counts as a loan.
  const rows = leadsOf(call)
    .filter(lead => isOfProduct(lead, query.get('product_id')) && isAsked(narrowing(lead, world), query))
    .flatMap(lead => rowsAt(world, lead, query.get('lead_status') ?? LeadStage.ALL));
  return ok({ LeadlistData: pageOf(rows, query, ({ first_name, last_name }) => `${first_name} ${last_name}`) });
}

/** The cards of the Leads tab. */
const countedStages = {
  All_Leads: LeadStage.ALL,
  Lead_Generation: LeadStage.GENERATED,
  Lead_Bureau: LeadStage.BUREAU,
  Lead_Processing: LeadStage.PROCESSING,
  Lead_Selection: LeadStage.SELECTION,
  total_application_fullfillment_count: LeadStage.FULFILLMENT,
  total_hold_count: LeadStage.ACTION_PENDING,
  total_login_loan_count: LeadStage.LOGIN,
  total_sanctioned_loan_count: LeadStage.SANCTIONED,
  total_disbursed_loan_count: LeadStage.DISBURSED,
  total_allocator_count: LeadStage.ALLOCATOR,
  Under_Process: LeadStage.UNDERPROCESS,
  Closed: LeadStage.CLOSED,
};

/** The list of paid loans has a tab for those that are paid in parts. */
const stagesBehind = (stage: string) => (stage === LeadStage.DISBURSED ? [stage, LeadStage.PARTIALDISBURSED] : [stage]);

/**
 * Cards count rows and not leads. If a lead has one application paid in full and another paid in
 * part, stagesBehind asks for both stages and the disbursed card counts 2.
 */
function countStages(call: Call) {
  const own = leadsOf(call);
  const ofType = own.filter(lead => isOfProduct(lead, call.query.get('product_id')));
  const counts = Object.entries(countedStages).map(([name, stage]) => [
    name,
    ofType.flatMap(lead => stagesBehind(stage).flatMap(one => rowsAt(call.world, lead, one))).length,
  ]);
  // Counted from all of the user's leads and not from ofType, so the number stays the same
  // whichever product is asked for.
  const check_bureau = own.filter(lead => isOfProduct(lead, null)).length;
  return ok({ leads: [{ ...Object.fromEntries(counts), check_bureau }], video_link: '/sandbox/pages/leads-dashboard' });
}

/**
 * The filter of statuses drops the first entry of countedStages, which stands for all leads, so
 * All_Leads must stay first there. Products without categories are left out of the product types.
 */
export const answers = [
  on(getLeadList, listLeads),
  on(getStageCounts, countStages),
  on(getLeadProductTypes, () =>
    ok({
      data: products.filter(({ category }) => category.length).map(({ id, name, icon }) => ({ id, value: name, icon })),
    }),
  ),
  on(getFilterStatuses, () =>
    ok({
      lead_status: Object.values(countedStages)
        .slice(1)
        .map(id => ({ id, name: normalizeLeadStage(id).label })),
    }),
  ),
  on(getFilterLenders, () => ok({ lenderData: lenders.map(({ id, name }) => ({ ref_id: id, name })) })),
  on(assignLeads, ({ world, tail, body }) => {
    // The tail lists ids with commas, such as "12,15". One that matches no lead is skipped and the
    // others are still assigned.
    for (const id of tail.split(',')) {
      const lead = world.leads.find(other => String(other.id) === id);
      if (!lead) continue;
      lead.assignee = Number(body.user_id);
      // Only a lead that waits for allocation moves on; for one further along, just the assignee
      // changes.
      if (lead.lead_status === LeadStage.ALLOCATOR) lead.lead_status = LeadStage.PROCESSING;
    }
    return ok({ message: 'Leads allocated successfully' });
  }),
  on(addLead, call => {
    const { body } = call;
    if (!Regex.INDIAN_MOBILE_NUMBERS.test(body.mobile_no)) return refuse('Please enter a valid mobile number');
    // A customer's credit check goes its own way: it needs no product, and with a known lead_id it
    // updates that lead instead of adding one.
    if (body.lead_type === 'Customer') return ok({ newLoanApplication: { id: checkCustomer(call) } });
    // The details start as an empty object because updateLead assigns into them later.
    const id = createLead(call, { lead_status: LeadStage.GENERATED, details: {}, ...beginning(body) });
    return ok({ code: 'SUCCESS', message: 'Lead created successfully', newLoanApplication: { id } });
  }),
  on(
    updateLead,
    ofLead((lead, { body }) => {
      // A status in the body marks the professional step. Everything except the three fields taken
      // out is an answer, and the answers replace the earlier ones as a whole. The branch returns
      // early, so none of this reaches the details.
      if ('status' in body) {
        const { status, continue_later, loginUserId, ...answers } = body;
        Object.assign(lead, { lead_status: status, professional: answers });
        return ok({ code: 'SUCCESS', message: 'Lead updated successfully' });
      }
      // A lead_type marks the first step, whose fields stand on the lead itself. Any other body is
      // merged into the details, with a date of birth rewritten as yyyy-mm-dd after the raw one.
      if ('lead_type' in body) Object.assign(lead, beginning(body));
      else Object.assign(lead.details, body, body.dob && { dob: formatDate(body.dob, 'yyyy-mm-dd') });
      // An insurance lead's proposer is known: whom the policy is for comes next.
      if ('insurance_page_no' in body)
        Object.assign(lead, { lead_status: LeadStage.BUREAU }).details.scope_type = ScoreType.EQUIFAX;
      // Worked out after the merge, so that the fields of this very request count.
      const complete = hasBasicDetails(lead);
      // With continue_later the form is a draft: it is neither checked nor moved on.
      if ('is_consent' in body && !body.continue_later) {
        // The merge has happened by now, so a refused form keeps what was filled in and only the
        // status stays behind.
        if (!complete) return refuse('Please fill all mandatory details');
        lead.lead_status = LeadStage.BUREAU;
      }
      return ok({ code: 'SUCCESS', message: 'Lead updated successfully' });
    }),
  ),
  on(
    saveLifeAssured,
    ofLead((lead, { body }) => {
      // The body replaces an earlier life assured whole; updateLifeAssured then adds to this same
      // object.
      lead.details.life_assured = body;
      return ok({ message: 'Life assured saved successfully' });
    }),
  ),
  on(
    updateLifeAssured,
    ofLead((lead, { body }) => {
      // saveLifeAssured must come first, as there is nothing to merge into before it.
      if (!lead.details.life_assured) return refuse('Please fill the basic details of the life assured');
      Object.assign(lead.details.life_assured, body);
      // With the life assured complete, the lead goes on to the choice of an offer.
      lead.lead_status = LeadStage.SELECTION;
      return ok({ message: 'Life assured updated successfully' });
    }),
  ),
  on(
    getLeadDetails,
    ofLead(lead => ok({ leads: recordOf(lead) })),
  ),
  on(
    getLeadCustomer,
    ofLead(lead => ok({ data: customerOf(lead), proinfo: lead.professional ?? {} })),
  ),
  on(
    getProfessionalFields,
    ofLead(({ product_category_id }) => ok({ fields: questionsFor(product_category_id) })),
  ),
  on(getManagers, () => ok({ data: managers })),
  on(getProductManagers, ({ query }) => ok({ data: managersOf(Number(query.get('subproductid'))) })),
  on(getAssignableStaff, () => ok({ central_exec_list: centralOps })),
  on(
    assignLead,
    ofLead((lead, { body }) => {
      // Changes the assignee alone; moving a lead on from ALLOCATOR is left to assignLeads.
      lead.assignee = body.user_id;
      return ok({ message: 'Lead assigned successfully' });
    }),
  ),
];
