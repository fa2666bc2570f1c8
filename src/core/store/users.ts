import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Id } from '../records/common';
import type { EmailVerification, Homepage } from '../records/homepage';
import type { DmaAbout, DmaFlow, RegisterUser } from '../records/partner';
import type { PaidOrder, SentDisbursal } from '../records/payment';
import type { ProductRow } from '../records/products';
import type { UserDetails, UtmParams } from '../records/user';
import { productsIn } from '../tables/products';
import { textOf } from '../text/words';
import { forget, type Owners } from './owners';
import { isReply, keepReplies, putInto, resetAll } from './put';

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
  /** The names on the documents of the partner whose KYC was saved last. */
  aadhaarName?: string;
  panName?: string;
  customSuccessfull?: { type: string; message: string; redirectTo: string };
  utmParamData?: UtmParams;
  shortcutData?: { shortcutId?: string };
  /** What was paid and is not confirmed yet, by its purpose: nobody pays twice for a lost reply. */
  payments?: Record<string, PaidOrder | null>;
  /** Lenders' payments that had no reply when they were recorded, by application: none is recorded twice. */
  disbursals?: Record<string, SentDisbursal | null>;
  dmaAbout?: DmaAbout;
  teamscount?: Record<string, number>;
  lead_count?: { total_count?: number; total_progress_count?: number; total_closed_count?: number };
  lead_video?: string;
  moodle_login_link?: string;
  productList?: ProductRow[];
}

export const usersOwners: Owners<UsersState> = {
  user_details: 'user',
  user: 'user',
  userStatus: 'user',
  homepage: 'user',
  productFlow: 'user',
  customSuccessfull: 'user',
  utmParamData: 'user',
  shortcutData: 'user',
  teamscount: 'user',
  lead_count: 'user',
  lead_video: 'user',
  moodle_login_link: 'user',
  productList: 'user',
  payments: 'user',
  disbursals: 'user',
  registerUser: 'partner',
  needFooter: 'partner',
  dmaFlow: 'partner',
  empFlow: 'partner',
  kycStep: 'partner',
  aadhaarName: 'partner',
  panName: 'partner',
  dmaAbout: 'partner',
};

/** Whether the user has signed in himself. Whoever came by a link has no more than its token. */
export const isSignedIn = ({ user_details }: UsersState) =>
  Boolean(user_details?.access_token && user_details.id !== undefined);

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
    state.productList = productsIn(product_list);
  }),
  'api/moodleLink': (state, reply?: { url?: string }) => {
    state.moodle_login_link = reply?.url;
  },
  'api/teams/page': keepCounts,
  'api/teams/page1': keepCounts,
  'api/dma/about': (state, reply: { data?: UsersState['dmaAbout'] } | undefined, asked) => {
    if (isInHand(asked, state)) state.dmaAbout = reply?.data;
  },
});

export const users = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /**
     * Takes up another partner, with nothing of the last one; without an id the user himself. What tells of the list that he
     * was chosen from stays.
     */
    openDma(state, { payload }: PayloadAction<DmaFlow>) {
      const { registerUser, dmaFlow, aadhaarName, panName } = state;
      const last = dmaInHand(state);
      const { dmaCode, title, update, isPelto, dmaSelectedTab } = dmaFlow ?? {};
      forget(state, usersOwners, 'partner');
      state.dmaFlow = { dmaCode, title, update, isPelto, dmaSelectedTab, ...payload };
      if (isInHand(last, state)) Object.assign(state, { aadhaarName, panName });
      // The registration that was begun for him stays, too.
      if (registerUser && isInHand(registerUser.dmaId, state)) state.registerUser = registerUser;
    },
    setUserDetails: put('user_details'),
    setToken(state, { payload }: PayloadAction<string>) {
      // Whoever it speaks for is not the customer whose link was opened here before.
      state.user_details = { ...state.user_details, access_token: payload, byLink: undefined };
    },
    /** Some servers write the status as a number: no active partner may be locked out for that. */
    setUserStatus(state, { payload }: PayloadAction<Id | undefined>) {
      state.userStatus = textOf(payload) || undefined;
    },
    setRegistration: put('registerUser'),
    setNeedFooter: put('needFooter'),
    setDmaFlow: put('dmaFlow'),
    setEmployee: put('empFlow'),
    setProductCard: put('productFlow'),
    setKycStep: put('kycStep'),
    setAadhaarName: put('aadhaarName'),
    setPanName: put('panName'),
    setCustomSuccess: put('customSuccessfull'),
    setUtmParams: put('utmParamData'),
    setShortcut: put('shortcutData'),
    setDmaAbout: put('dmaAbout'),
    /** Without an order the payment is confirmed, or refused. */
    keepPayment(state, { payload }: PayloadAction<{ purpose: string; order?: PaidOrder }>) {
      // Null, not absent: other tabs are to hear, too, that the payment is settled.
      state.payments = { ...state.payments, [payload.purpose]: payload.order ?? null };
    },
    /** Without `sent` the last payment was answered. */
    keepDisbursal(state, { payload }: PayloadAction<{ application: Id; sent?: SentDisbursal }>) {
      state.disbursals = { ...state.disbursals, [payload.application]: payload.sent ?? null };
    },
    /** Takes over the payments that another tab has kept, or had answered. */
    keepPaid(state, { payload: { payments, disbursals } }: PayloadAction<Pick<UsersState, 'payments' | 'disbursals'>>) {
      if (payments) state.payments = { ...state.payments, ...payments };
      if (disbursals) state.disbursals = { ...state.disbursals, ...disbursals };
    },
    updateEmailVerification({ homepage }, { payload }: PayloadAction<Partial<EmailVerification>>) {
      if (homepage) homepage.email_verification = { ...homepage.email_verification, ...payload };
    },
  },
  extraReducers: build => build.addCase(resetAll, () => initialState).addMatcher(isReply, keepers),
});

export const {
  openDma,
  setUserDetails,
  setToken,
  setUserStatus,
  setRegistration,
  setNeedFooter,
  setDmaFlow,
  setEmployee,
  setProductCard,
  setKycStep,
  setAadhaarName,
  setPanName,
  setCustomSuccess,
  setUtmParams,
  setShortcut,
  setDmaAbout,
  keepPayment,
  keepDisbursal,
  keepPaid,
  updateEmailVerification,
} = users.actions;
