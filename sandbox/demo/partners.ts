import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { daysAgo } from '../daysAgo';
import type { Person } from './people';
import { managers } from './staff';

const names = [
  ...['Sunita Kale', 'Rajesh Patil', 'Harpreet Kaur', 'Mohammed Ansari', 'Lakshmi Narayanan', 'Vivek Sinha'],
  ...['Aarti Bhandari', 'Sameer Dalvi', 'Nisha Verma', 'Prashant Kamble', 'Divya Menon', 'Arun Kumar'],
  ...['Zoya Khan', 'Milind Joglekar', 'Sangeeta Das', 'Ravi Teja', 'Pooja Rathod', 'Hemant Solanki'],
  ...['Irfan Baig', 'Madhuri Kadam', 'Sunil Chopra', 'Revathi Raman', 'Ajay Thakur', 'Nazia Hussain'],
  ...['Bhaskar Rao', 'Chetan Parekh', 'Manisha Gaikwad', 'Tarun Bajaj', 'Usha Pillai', 'Girish Hegde'],
  ...['Komal Jain', 'Satish Yadav', 'Anita Dsouza', 'Parth Desai', 'Shobha Shetty', 'Kunal Ghosh'],
  ...['Ritika Arora', 'Jagdish Meena', 'Trupti Naik', 'Omprakash Gupta', 'Vaishali More', 'Dinesh Rawat'],
  ...['Seema Bisht', 'Alok Mukherjee', 'Padma Subramanian', 'Rohit Wadhwa', 'Geeta Kumbhar', 'Naveen Prasad'],
  ...['Sarita Lohar', 'Imtiaz Pathan', 'Bhavna Trivedi', 'Kishore Nambiar', 'Rekha Chavan', 'Lalit Sharma'],
  ...['Jyoti Wagh', 'Abdul Rehman', 'Smita Borkar', 'Venkatesh Iyer', 'Nandini Roy'],
];

/** Statuses without a partner of their own: lists that are put together from others, and those who work for a partner. */
const noStatus: string[] = [
  DmaStatus.UNDERPROCESS,
  DmaStatus.UNDERPROCESSCT,
  DmaStatus.ESIGNAPPROVED,
  DmaStatus.DMAULACTIVE,
];

const active = Array.from({ length: 6 }, () => DmaStatus.ACTIVE);

/** More partners to be allocated than a page of their list holds. */
const toAllocate = Array.from({ length: 14 }, () => DmaStatus.ALLOCATOR);

const statuses = [...active, ...Object.values(DmaStatus).filter(status => !noStatus.includes(status)), ...toAllocate];

/** The statuses of partners whose payout others have looked at already. */
const checked: string[] = [
  ...[DmaStatus.PAYOUTRECOMENDED, DmaStatus.PAYOUTAPPROVED, DmaStatus.REVISED],
  ...[DmaStatus.EXISTINGAPPROVAL, DmaStatus.EXISTINGAPPROVAL2, DmaStatus.REVISEDAPPROVAL, DmaStatus.REVISEDAPPROVAL2],
];

const blacklisted = {
  by: 'Neha Sharma',
  at: daysAgo(9),
  remark: 'Asked customers for cash',
  reason: 'Cleared by the customers',
};

const isRegistered = (status: string) => Number(status) >= Number(DmaStatus.KYC);

/** Six active partners, then one of each status, then those who wait for central operations. */
export const partners = (): Person[] =>
  statuses.map((user_status, at) => ({
    id: 401 + at,
    mobile: String(9765400011 + at * 6151),
    name: names[at % names.length] ?? '',
    note: '',
    roleType: ['DMA'],
    entityType: at % 4 === 3 ? 'firm' : 'individual',
    step: isRegistered(user_status) ? 'dashboard' : 'register',
    user_status,
    managerId: managers[at % managers.length]?.id,
    createdAt: daysAgo(20 + at * 6),
    tag: checked.includes(user_status) ? 'Positive Profile' : undefined,
    blacklisted: user_status === DmaStatus.BLACKLISTED ? blacklisted : undefined,
  }));
