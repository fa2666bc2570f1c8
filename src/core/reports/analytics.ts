import { type AnalyticsUserRecord, tellPage } from '../device/inbox';
import { type RootState, store } from '../store/store';

/** What screens report, each with the name by which campaigns pick the messages that phones show over the page. */
const pageEvents = {
  homepage: 'dashboard',
  lead_page: 'lead page',
  View_Leads: 'view leads',
  check_credit_score: 'check credit score',
  Add_lead: 'Add Lead',
  product_page: 'product page',
  sub_product: 'sub product',
  personal_loan_lenders: 'personal loan lenders',
  business_loan_lenders: 'business loan lenders',
  home_loan_lenders: 'home loan lenders',
  loan_property_lenders: 'loan against property',
  bulk_upload_lead_page: 'bulk upload page',
  DMA_page: undefined,
  ' DMA_page': undefined,
  Invite_employee: 'dma page',
  lead_creation_page: 'lead creation page',
  lead_basic_info_page: 'lead basic info page',
  lead_creation_otp_page: 'lead creation otp page',
  bureau_pull_page: 'bureau pull page',
  skip_cibil: 'skip cibil',
  Request_cibil: 'request cibil',
  // What browsers report; campaigns know it by this name.
  Requrest_cibil: undefined,
  Equifax_page: 'equifax page',
  proceed_without_bureau: 'proceed without bureau',
  add_lead_journey_professional_info: 'add lead journey professional info',
  'continue_later_ add_lead_journey_professional_info': 'continue later',
  lead_journey_all_lender_page: 'all lenders',
  add_DMA_pan_page: 'add dma pan page',
  add_DMA_personal_details: 'add dma personal details',
  add_DMA_kyc_page: 'add dma kyc page',
  add_DMA_otp_page: 'add dma otp page',
  add_DMA_soft_code_page: 'add dma soft code',
};

export type PageEvent = keyof typeof pageEvents;

const partnerKinds: Record<string, string> = { individual: 'DMA', firm: 'DMA', BTM: 'employee' };

/** Who uses the app. `users.user` may be a partner whose number was just checked: it counts only before signing in. */
export function analyticsUser({ users, oneTimeScreen }: RootState): AnalyticsUserRecord | undefined {
  const { user_details: signedIn, user, homepage, userStatus } = users;
  const { id, mobile } = signedIn?.id ? signedIn : (user ?? {});
  if (!id) return undefined;
  const attributes = {
    name: homepage?.profile?.name,
    id,
    mobile,
    user_language: oneTimeScreen.language?.name,
    birth_date: homepage?.profile?.dob,
    user_status: userStatus === '80' ? 'active' : 'inactive',
    entityType: partnerKinds[signedIn?.entityType ?? ''] ?? signedIn?.entityType,
  };
  return { userId: String(id), attributes };
}

/** Reports a moment of its own, like a tap; a screen that reports being seen uses `usePageReport`. */
export function reportPage(event: PageEvent) {
  const banner = pageEvents[event];
  const rule = banner && { [event === 'homepage' ? 'page' : 'banerrType']: banner };
  return tellPage(event, analyticsUser(store.getState()), rule || undefined);
}
