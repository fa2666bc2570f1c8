/*
 * Decides which stage cards a product type's dashboard has, and in what order. Loans, insurance
 * and real estate have a list each, and other types get five common cards; the insurance list is
 * cut down to what the user's roles allow. A card ties its label to two keys: one finds its number
 * in the counts, the other goes along when its list is opened. Cards shared by several lists are
 * single objects, copied by spread where a list needs another key.
 */
import type { useInsuranceAuth } from '../../core/http/moduleAuth';
import { LeadStage } from '../../core/tables/leadStages';
import { InsuranceStage, RealEstateStage } from '../../core/tables/moduleStages';
import { isLoans, ProductType } from '../../core/tables/products';

type InsuranceUser = Pick<ReturnType<typeof useInsuranceAuth>, 'isIFA' | 'isDMACoord' | 'isCOPS' | 'isCOPSExecutive'>;

/**
 * The order within a list is the order on the page, except that cards with aside are drawn after
 * the others, below the divider.
 */
export interface StageCard {
  /**
   * Also the React key of the card on the dashboard, so it must be unique within one list.
   */
  label: string;
  /** The key of the card's number in the servers' counts. */
  count: string;
  /** What the card's list is asked for by. */
  stage: string;
  /** The insurance people who see the card; without it all do. */
  for?: readonly (keyof InsuranceUser)[];
  /** The card is absent while no lead waits in its stage. */
  onlyFilled?: true;
  /** The card stands in the lower group, with what needs nobody's attention. */
  aside?: true;
}

const all: StageCard = { label: 'All Leads', count: 'All_Leads', stage: LeadStage.ALL };
/** Every backend lists pending leads by this code. */
const actionPending: StageCard = {
  label: 'Action Pending',
  count: 'total_hold_count',
  stage: LeadStage.ACTION_PENDING,
};
const fulfilment: StageCard = {
  label: 'Application Fulfillment',
  count: 'total_application_fullfillment_count',
  stage: LeadStage.FULFILLMENT,
};
const underProcess: StageCard = {
  label: 'Under Process',
  count: 'Under_Process',
  stage: LeadStage.UNDERPROCESS,
  aside: true,
};
const closed: StageCard = { label: 'Closed', count: 'Closed', stage: LeadStage.CLOSED, aside: true };

/**
 * Allocate Leads is the one card here that can be absent: with a count of 0, or before the counts
 * have come, it fails the test for a number above 0 and is not drawn.
 */
const loanCards: StageCard[] = [
  all,
  { label: 'Check Bureau', count: 'check_bureau', stage: LeadStage.CREDIT_BUREAU },
  { label: 'Leads Generated', count: 'Lead_Generation', stage: LeadStage.GENERATED },
  { label: 'Credit Reports', count: 'Lead_Bureau', stage: LeadStage.BUREAU },
  { label: 'Leads Processing', count: 'Lead_Processing', stage: LeadStage.PROCESSING },
  { label: 'Lender Selection', count: 'Lead_Selection', stage: LeadStage.SELECTION },
  fulfilment,
  actionPending,
  { label: 'Login', count: 'total_login_loan_count', stage: LeadStage.LOGIN },
  { label: 'Sanctioned', count: 'total_sanctioned_loan_count', stage: LeadStage.SANCTIONED },
  { label: 'Disbursed', count: 'total_disbursed_loan_count', stage: LeadStage.DISBURSED },
  { label: 'Allocate Leads', count: 'total_allocator_count', stage: LeadStage.ALLOCATOR, onlyFilled: true },
  underProcess,
  closed,
];

const {
  INSURANCE_LEAD_GENERATION,
  INSURER_SELECTION,
  PROPOSAL_DETAILS_REVIEW,
  PAYMENT,
  PLVC,
  PLVC_ALLOCATED,
  PLVC_REJECTED,
  POLICY_LOGIN,
  POLICY_ISSUANCE,
  POLICY_BOND_PENDING,
  POLICY_BOND_RECEIVED,
  DUE_FOR_RENEWED,
  RENEWED,
} = InsuranceStage;

/**
 * One matching role is enough for a card. A user with isIFA alone gets seven: the four without a
 * role list, plus Lead Generation, Insurer Selection and Application Fulfillment. That last card,
 * like Under Process and Closed, is asked for here by its label and not by its LeadStage code; the
 * dashboard stores this text on the device before it opens the insurance list.
 */
const insuranceCards: StageCard[] = [
  all,
  { label: 'PLVC', count: 'PLVC', stage: PLVC, for: ['isCOPS'] },
  { label: 'Lead Generation', count: 'Lead_Generation', stage: INSURANCE_LEAD_GENERATION, for: ['isIFA'] },
  { label: 'Insurer Selection', count: 'insuranceSelection', stage: INSURER_SELECTION, for: ['isIFA'] },
  { label: 'PLVC Allocated', count: 'PLVC_Allocated', stage: PLVC_ALLOCATED, for: ['isCOPS', 'isCOPSExecutive'] },
  { label: 'PLVC Rejected', count: 'PLVC_Rejected', stage: PLVC_REJECTED, for: ['isCOPS'] },
  { label: 'Policy Login', count: 'Policy_Login', stage: POLICY_LOGIN, for: ['isCOPS', 'isCOPSExecutive'] },
  { label: 'Policy Issuance', count: 'Policy_Issuance', stage: POLICY_ISSUANCE, for: ['isCOPSExecutive'] },
  { label: 'Policy Bond Pending', count: 'Policy_Bond_Pending', stage: POLICY_BOND_PENDING, for: ['isCOPSExecutive'] },
  {
    label: 'Policy Bond Received',
    count: 'Policy_Bond_Received',
    stage: POLICY_BOND_RECEIVED,
    for: ['isCOPS', 'isCOPSExecutive'],
  },
  { label: 'Due For Renewal', count: 'Due_For_Renewal', stage: DUE_FOR_RENEWED, for: ['isDMACoord', 'isCOPS'] },
  { label: 'Renewed', count: 'Renewed', stage: RENEWED, for: ['isDMACoord', 'isCOPS'] },
  {
    label: 'Proposal Detail Review',
    count: 'Proposal_Detail_Review',
    stage: PROPOSAL_DETAILS_REVIEW,
    for: ['isDMACoord'],
  },
  { label: 'Payment', count: 'Payment', stage: PAYMENT, for: ['isDMACoord'] },
  { ...fulfilment, count: 'Application_Fulfillment', stage: fulfilment.label, for: ['isIFA', 'isDMACoord'] },
  actionPending,
  { ...underProcess, stage: underProcess.label },
  { ...closed, stage: closed.label },
];

/**
 * Closed is asked for by its label here too, while Action Pending keeps its shared code. Allocate
 * Leads has no onlyFilled, so unlike on the loan dashboard it stays in sight at 0.
 */
const realEstateCards: StageCard[] = [
  all,
  { label: 'Draft Leads', count: 'draft_leads', stage: RealEstateStage.DRAFT_LEADS },
  { label: 'New Leads', count: 'new_leads', stage: RealEstateStage.NEW_LEADS },
  { label: 'Site Visit', count: 'site_visit', stage: RealEstateStage.SITE_VISIT },
  { label: 'Follow Up', count: 'follow_up', stage: RealEstateStage.FOLLOW_UP },
  { label: 'Token Leads', count: 'token_leads', stage: RealEstateStage.TOKEN_LEADS },
  { label: 'Booked Leads', count: 'booked_leads', stage: RealEstateStage.BOOKED_LEADS },
  { label: 'Dead Pool', count: 'dead_pool', stage: RealEstateStage.DEAD_POOL },
  { label: 'Allocate Leads', count: 'allocate_leads', stage: RealEstateStage.ALLOCATE_LEADS_LABEL },
  actionPending,
  { label: 'Unknown Leads', count: 'unknown', stage: RealEstateStage.UNKNOWN_LEADS, aside: true },
  { ...closed, stage: closed.label },
];

/** The stages in which leads of a product type are counted. */
export function stageCards(productType: string, user: InsuranceUser): readonly StageCard[] {
  if (isLoans(productType)) return loanCards;
  if (productType === ProductType.REAL_ESTATE) return realEstateCards;
  // useStageCounts has no counts for these types, so the cards stand without numbers; none of the
  // five is onlyFilled, so they all stay in sight.
  if (productType !== ProductType.INSURANCE) return [all, fulfilment, actionPending, underProcess, closed];
  return insuranceCards.filter(card => !card.for || card.for.some(role => user[role]));
}
