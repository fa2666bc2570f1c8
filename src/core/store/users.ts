import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isReply, keepReplies, putInto, resetAll } from './put';

/** The signed-in user, as the verification of the login OTP answers it. */
export interface UserDetails {
  /** Empty or absent: signed out. */
  access_token?: string;
  refresh_token?: string;
  id?: number;
  userId?: number | string;
  mobile?: string | number;
  /** The first entry is the role, the second a manager's grade. */
  roleType?: string[];
  entityType?: string;
  /** Where the registration stands. */
  step?: string;
  permissions?: { id: number }[];
  isInvited?: boolean;
  /** 0, as a number or a text, for partners whose registration is this app's own. */
  migrate_flag?: number | string;
  user_status?: string;
  /** Gets this user's leads where no manager is chosen. */
  lead_default_manager_id?: number | string;
  isContinue?: boolean;
  paymentType?: string;
  status?: boolean;
  message?: string;
}

export interface EmailVerification {
  email?: string | null;
  is_email_verified?: boolean;
  firm_email?: string | null;
  is_firm_email_verified?: boolean;
  type?: string;
}

/** Where a partner's registration goes on. */
export interface RegistrationStage {
  /** "KYC1" to "KYC4", "E-SIGNING" or "DOWNLOAD"; anything else can't be acted on. */
  nextScreen?: string;
  /** Below zero: no share of the way to show. */
  percentage?: number;
  message?: string;
  Is_expired_agreement?: boolean;
}

export interface Banner {
  /** A picture or a video. */
  photo_url: string;
  priority: number;
}

export interface Tool {
  name: string;
  description?: string;
  label?: string;
  photo_url?: string;
  url?: string;
}

export interface Testimonial {
  name: string;
  message: string;
  photo_url?: string;
  /** 1, as a number or a text, shows it. */
  status?: number | string;
}

export interface Homepage {
  profile?: { name?: string; dob?: string; url?: string; user_flag?: unknown };
  email_verification?: EmailVerification;
  registerationstage?: RegistrationStage;
  digioPaymentCheck?: boolean;
  digio_orderIds?: string[];
  is_digio_payment_gateway_enabled?: boolean;
  digio_charges?: number | string;
  cibil_report_charges?: number | string;
  razorpay_key?: string;
  banners?: Banner[];
  tools?: Tool[];
  testimonials?: Testimonial[];
  header_video_link?: string;
  scope_type?: string;
}

/** The DMA being handled. Every screen adds its keys with `patchDmaFlow`; `openDma` starts another one. */
export interface DmaFlow {
  dmaId?: number | string;
  id?: number | string;
  dmaMobile?: string | number;
  /** What stood in the form of his registration when the phone ended the page, by field name. */
  typed?: Record<string, unknown>;
  /** The list bucket: a status code or several with commas. */
  dmaCode?: string;
  title?: string;
  /** Raised by one when lists and details must load again. */
  update?: number;
  dmaStatus?: string;
  dmaTag?: string;
  dmaType?: string;
  dmaSelectedTab?: string;
  isPelto?: boolean;
  isDMA?: boolean;
  /** The text "isAssited" for a registration that somebody began for this user. */
  isAssited?: string;
  Is_blacklisted?: boolean;
  isMobileBlacklisted?: boolean;
  isPANEntered?: boolean;
  blacklistedAPiRes?: unknown;
  isOgl?: boolean;
  dmaResult?: { url?: string };
  show_tab?: unknown;
  show_tab_index?: number;
  user_detail_tabs?: unknown;
  entityType?: string;
  /** Campaign links bring keys of their own. */
  [key: string]: unknown;
}

/** The registration being filled in; the names are those of the servers' contract. */
export interface RegisterUser {
  /** Whose it is: see `dmaInHand`. Never sent. */
  dmaId?: number | string;
  entityType?: string;
  pan?: string;
  mangerId?: number | string;
  languageId?: number;
  constitution_id?: number | string;
  isEmailVerified?: boolean;
  finalSoftcode?: string;
  dma_onboardong_reason?: string;
  [field: string]: unknown;
}

export interface UtmParams {
  utm_source: string;
  utm_medium?: string | null;
  utm_campaign?: string | null;
  utm_term?: string | null;
  utm_content?: string | null;
  type: 'web' | 'android';
  ip_address: string;
  u_id: string;
}

export interface PurposeRow {
  purpose_id: number;
  name: string;
}

export interface CategoryRow {
  cat_id: number;
  name: string;
  icon?: string;
  /** Of loans, which credit bureau is asked: "Cibil", "Equifax" or "Both". */
  score_type?: string;
  purpose?: PurposeRow[];
}

export interface ProductRow {
  id: number;
  name: string;
  icon?: string;
  /** The address of a picture behind the icon. */
  bg?: string;
  label?: string;
  category?: CategoryRow[];
}

export interface UsersState {
  user_details?: UserDetails;
  user?: { id?: number; mobile?: string | number; [key: string]: unknown };
  /** The user's own DMA status code. */
  userStatus?: string;
  homepage?: Homepage;
  registerUser?: RegisterUser | '';
  needFooter?: boolean;
  dmaFlow?: DmaFlow;
  empFlow?: Record<string, unknown>;
  productFlow?: { id?: number; productName?: string; isHome?: boolean };
  kycStep?: string;
  aadhaarName?: string;
  customSuccessfull?: { type: string; message: string; redirectTo: string };
  utmParamData?: UtmParams;
  shortcutData?: { shortcutId?: string };
  userSystemInfo?: { model?: string; [key: string]: unknown };
  dmaAbout?: { RegisteredAs?: string; pan?: string; userRole?: string; [key: string]: unknown };
  dmaActivity?: Record<string, unknown>;
  teamscount?: Record<string, number>;
  lead_count?: { total_count?: number; total_progress_count?: number; total_closed_count?: number };
  lead_video?: string;
  moodle_login_link?: string;
  productList?: ProductRow[];
}

/** The partner being worked on: whom a manager opened, else the user himself. */
export const dmaInHand = ({ dmaFlow, user_details }: UsersState) => dmaFlow?.dmaId ?? user_details?.id;

/** A reply may come when another partner has been opened. Addresses bring the same id as a text. */
export const isInHand = (id: unknown, users: UsersState) => String(id) === String(dmaInHand(users));

const initialState: UsersState = { user_details: { access_token: '' } };

const put = putInto<UsersState>();

/** What the dashboard shows before it has loaded: a failure leaves it in sight. */
const keepLast =
  <Reply>(take: (state: UsersState, reply: Reply) => void) =>
  (state: UsersState, reply?: Reply & { status?: boolean }) => {
    if (reply?.status) take(state, reply);
  };

const keepUser = (state: UsersState, reply: UsersState['user']) => {
  state.user = reply;
};

const keepCounts = (state: UsersState, reply?: { dma?: UsersState['teamscount'][] }) => {
  state.teamscount = reply?.dma?.[0];
};

const keepers = keepReplies<UsersState>({
  refreshToken: (state, reply: UserDetails | number | undefined) => {
    const { access_token, refresh_token = state.user_details?.refresh_token } = (reply ?? {}) as UserDetails;
    if (access_token) state.user_details = { ...state.user_details, access_token, refresh_token };
  },
  'user/login': keepUser,
  'user/logout': keepUser,
  'api/homepage': keepLast((state, { data }: { data: Homepage }) => {
    state.homepage = data;
  }),
  'api/dashboard/lead-counts': keepLast(
    (state, { leads, video_link }: { leads?: UsersState['lead_count'][]; video_link?: string }) => {
      state.lead_count = leads?.[0];
      state.lead_video = video_link;
    },
  ),
  'api/product-list': keepLast((state, { product_list }: { product_list: ProductRow[] }) => {
    state.productList = product_list;
  }),
  'api/moodleLink': (state, reply?: { url?: string }) => {
    state.moodle_login_link = reply?.url;
  },
  'api/teams/page': keepCounts,
  'api/teams/page1': keepCounts,
  'api/dma/about': (state, reply: { data?: UsersState['dmaAbout'] } | undefined, asked) => {
    if (isInHand(asked, state)) state.dmaAbout = reply?.data;
  },
  'api/dma/activity': (state, reply: UsersState['dmaActivity'], asked) => {
    if (isInHand(asked, state)) state.dmaActivity = reply;
  },
});

export const users = createSlice({
  name: 'user',
  initialState,
  reducers: {
    useDetails: put('user_details'),
    changeToken(state, { payload }: PayloadAction<string>) {
      state.user_details = { ...state.user_details, access_token: payload };
    },
    userStatus: put('userStatus'),
    selfDMARegister: put('registerUser'),
    needFooter: put('needFooter'),
    dmaFlowData: put('dmaFlow'),
    empFlowData: put('empFlow'),
    productFlowData: put('productFlow'),
    kycStep: put('kycStep'),
    aadhaarName: put('aadhaarName'),
    customSuccessfull: put('customSuccessfull'),
    utmParamData: put('utmParamData'),
    shortcutData: put('shortcutData'),
    dmaAbout: put('dmaAbout'),
    dmaActivity: put('dmaActivity'),
    userSystemInfo: put('userSystemInfo'),
    updateEmailVerification({ homepage }, { payload }: PayloadAction<Partial<EmailVerification>>) {
      if (homepage) homepage.email_verification = { ...homepage.email_verification, ...payload };
    },
  },
  extraReducers: build => build.addCase(resetAll, () => initialState).addMatcher(isReply, keepers),
});

// The action's name in the store is "useDetails"; exported so, it would look like a hook.
export const {
  useDetails: setUserDetails,
  changeToken,
  userStatus,
  selfDMARegister,
  needFooter,
  dmaFlowData,
  empFlowData,
  productFlowData,
  kycStep,
  aadhaarName,
  customSuccessfull,
  utmParamData,
  shortcutData,
  dmaAbout,
  dmaActivity,
  userSystemInfo,
  updateEmailVerification,
} = users.actions;
