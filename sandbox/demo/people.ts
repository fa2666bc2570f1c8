/*
 * Describes the sandbox's users and supplies the fixed ones, along with small tests on a person's
 * status, role and id. The tests read the person they are given and keep no state, and people()
 * builds new objects at each call, so a change to one list doesn't reach the next. Other demo data
 * refers to these users by id: the insurance records name 201 as manager and 301 as adviser, and
 * the profile photos belong to 101 and 201. Renumbering a user here therefore means changing those
 * places too.
 */
import type { EmailVerification } from '../../src/core/records/homepage';
import type { UserDetails } from '../../src/core/records/user';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { Role } from '../../src/core/tables/roles';

/**
 * Required makes the five picked fields mandatory even where UserDetails leaves them optional, so
 * a newcomer has to state an empty entityType instead of leaving it out. A user_status is a
 * numeric string such as '80': the tests below compare it with ===, which a number would fail,
 * while partners.ts converts it with Number before it compares by size.
 */
export interface Person extends Required<Pick<UserDetails, 'id' | 'roleType' | 'entityType' | 'step' | 'user_status'>> {
  /**
   * Ten digits, kept as a string. The generated partners get theirs by adding 6151 for each
   * position: the first has 9765400011, the second 9765406162.
   */
  mobile: string;
  /**
   * Empty for those who have yet to register, such as users 103, 109 and 110, so code that shows a
   * name has to cope with an empty one.
   */
  name: string;
  /** The address that he gave when he registered. */
  email?: string;
  /**
   * Mandatory, so whoever needs no explanation carries an empty string, as the generated partners
   * do.
   */
  note: string;
  /** A manager began this registration. */
  isContinue?: true;
  /**
   * The type allows true or nothing, so an ordinary user leaves the flag out instead of setting it
   * to false. User 110 has it.
   */
  isInvited?: true;
  /**
   * Set on the telecaller, user 204, and left out for the other people listed here.
   */
  is_dialler?: true;
  /** The member of staff who looks after this partner. */
  managerId?: number;
  /** The member of central operations who checks this partner's documents. */
  centralId?: number;
  /**
   * The people listed here have none. The generated partners get one from their position, 20 days
   * and 6 more for each place: the third is created with daysAgo(32).
   */
  createdAt?: string;
  /** The partner's status when he signed in: the app learns no other one until he does so again. */
  statusAtSignIn?: string;
  /** What the due diligence found. */
  tag?: string;
  /** Whether the partner was active before a new payout was asked for. */
  wasActive?: boolean;
  /**
   * Details to go with the status, not the status itself: wasBlacklisted looks at user_status
   * alone. Whoever changes one of the two has to keep the other in step, as partners.ts does by
   * filling this in just for BLACKLISTED.
   */
  blacklisted?: { by: string; at: string; remark: string; reason?: string };
  /** What business heads wrote when they turned him down. */
  blacklistedBefore?: { by: string; at: string; remark: string }[];
  /**
   * Holds two addresses, the firm's and the person's, each with its own verified flag, so one can
   * be confirmed while the other still waits. User 107 begins with both unverified.
   */
  email_verification?: EmailVerification;
}

/** Whether somebody's account is closed: he neither signs in nor stays signed in. */
export const isClosed = ({ user_status }: Person) => user_status === DmaStatus.DEACTIVATE;

/** Whether somebody is blacklisted, or was: either way a business head decides whether he may come back. */
export const wasBlacklisted = ({ user_status }: Person) =>
  user_status === DmaStatus.BLACKLISTED || user_status === DmaStatus.BLACKLISTEDFIRM;

/**
 * Looks for a whole entry in the list of roles, not for a part of a string. A user whose one role
 * is 'DMAUL' or 'DMA Coordinator' is thus not matched merely because it begins with the same
 * letters.
 */
export const isPartner = ({ roleType }: Person) => roleType.includes(Role.DMA);

/** Whoever signed up here begins without customers and news. */
export const isDemoUser = ({ id }: Pick<Person, 'id'>) => id < 1000;

/**
 * An address given at registration wins. Otherwise one is made from the name: 'Asha Kulkarni'
 * yields "asha.kulkarni" before the at sign. As replace with a string changes the first blank
 * only, this suits names of two words.
 */
export const emailOf = ({ name, email }: Person) => email ?? `${name.toLowerCase().replace(' ', '.')}@vantisel.example`;

/** The demo users; `note` tells on the sandbox's page what each is good for. */
export const people = (): Person[] => [
  {
    id: 101,
    mobile: '9876500001',
    name: 'Asha Kulkarni',
    note: 'an active individual DMA',
    roleType: ['DMA'],
    entityType: 'individual',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 102,
    mobile: '9876500002',
    name: 'Rohan Mehta',
    note: 'a firm DMA in KYC',
    roleType: ['DMA'],
    entityType: 'firm',
    step: 'dashboard',
    user_status: '11',
  },
  {
    id: 103,
    mobile: '9876500003',
    name: '',
    note: 'a newcomer who has to register',
    roleType: ['DMA'],
    entityType: '',
    step: 'register',
    user_status: '1',
  },
  {
    id: 104,
    mobile: '9876500004',
    name: 'Imran Shaikh',
    note: 'registering as an individual, at the personal details',
    roleType: ['DMA'],
    entityType: 'individual',
    step: 'basicinfo',
    user_status: '2',
    isContinue: true,
  },
  {
    id: 105,
    mobile: '9876500005',
    name: 'Kavita Joshi',
    note: 'registering a firm, at the firm details',
    roleType: ['DMA'],
    entityType: 'firm',
    step: 'firminfo',
    user_status: '3',
    isContinue: true,
  },
  {
    id: 106,
    mobile: '9876500006',
    name: 'Gurpreet Singh',
    note: 'registering a firm, at the contact person',
    roleType: ['DMA'],
    entityType: 'firm',
    step: 'personinfo',
    user_status: '4',
    isContinue: true,
  },
  {
    id: 107,
    mobile: '9876500007',
    name: 'Sunita Patil',
    note: 'an active firm DMA who has to verify two e-mail addresses',
    roleType: ['DMA'],
    entityType: 'firm',
    step: 'dashboard',
    user_status: '80',
    email_verification: {
      firm_email: 'accounts@patilfinserv.in',
      is_firm_email_verified: false,
      email: 'sunita@patilfinserv.in',
      is_email_verified: false,
      type: 'individual',
    },
  },
  {
    id: 108,
    mobile: '9876500008',
    name: 'Deepak Jadhav',
    note: 'DMAUL, works for a DMA',
    roleType: ['DMAUL'],
    entityType: 'individual',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 109,
    mobile: '9876500009',
    name: '',
    note: 'a partner whom Neha Sharma begins to add',
    roleType: ['DMA'],
    entityType: '',
    step: 'register',
    user_status: '1',
  },
  {
    id: 110,
    mobile: '9876500010',
    name: '',
    note: 'an invited newcomer, who names the manager who invited him',
    roleType: ['DMA'],
    entityType: '',
    step: 'register',
    user_status: '1',
    isInvited: true,
  },
  {
    id: 111,
    mobile: '9876500031',
    name: 'Lakshmi Iyer',
    note: 'an individual DMA who begins her KYC',
    roleType: ['DMA'],
    entityType: 'individual',
    step: 'dashboard',
    user_status: '10',
  },
  {
    id: 112,
    mobile: '9876500032',
    name: 'Arjun Reddy',
    note: 'an individual DMA who has to sign his agreement',
    roleType: ['DMA'],
    entityType: 'individual',
    step: 'dashboard',
    user_status: '45',
  },
  {
    id: 201,
    mobile: '9876500011',
    name: 'Neha Sharma',
    note: 'BM, a relationship manager',
    roleType: ['BM', 'Manager'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 202,
    mobile: '9876500012',
    name: 'Vikram Rao',
    note: 'BUH, a business head',
    roleType: ['BUH'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 203,
    mobile: '9876500013',
    name: 'Farida Khan',
    note: 'COPS, central operations',
    roleType: ['COPS'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 204,
    mobile: '9876500014',
    name: 'Suresh Iyer',
    note: 'TC, a telecaller who calls by the dialler',
    is_dialler: true,
    roleType: ['TC'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 301,
    mobile: '9876500021',
    name: 'Meera Nair',
    note: 'IFA, an insurance adviser',
    roleType: ['IFA'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 205,
    mobile: '9876500015',
    name: 'Sanjay Kapoor',
    note: 'BUHOD, the head of the business heads',
    roleType: ['BUHOD'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 206,
    mobile: '9876500016',
    name: 'Ritu Malhotra',
    note: 'BOPS, business operations',
    roleType: ['BOPS'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 207,
    mobile: '9876500017',
    name: 'Tanvi Shah',
    note: 'COPSJR, central operations, junior',
    roleType: ['COPSJR'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 302,
    mobile: '9876500022',
    name: 'Ganesh Pawar',
    note: 'DMA Coordinator, who reviews insurance proposals',
    roleType: ['DMA Coordinator'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
  {
    id: 303,
    mobile: '9876500023',
    name: 'Hema Krishnan',
    note: 'COPS Executive, who works on policies in central operations',
    roleType: ['COPS Executive'],
    entityType: 'BTM',
    step: 'dashboard',
    user_status: '80',
  },
];
