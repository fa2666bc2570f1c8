import type { Values } from '../../src/core/base/values';

/** Registrations as far as they have come, by their person's id. */
export const registrations = (): Record<number, Values | undefined> => ({
  101: {
    entityType: 'individual',
    pan: 'BKZPK8812F',
    managerId: 201,
    assignee_name: 'Asha Kulkarni',
    mobile_no: '9876500001',
    email: 'asha.kulkarni@example.in',
    is_email_verified: true,
  },
  104: {
    entityType: 'individual',
    pan: 'BKSPS2468L',
    managerId: 201,
    first_name: 'Imran',
    last_name: 'Shaikh',
    name_per_pan: 'Imran Shaikh',
    dob: '1991-08-17',
    email: 'imran.shaikh@example.in',
    is_email_verified: true,
    pincode: 411001,
    city: 'Pune',
    state: 'Maharashtra',
  },
  105: {
    entityType: 'firm',
    pan: 'AAJFJ1357M',
    managerId: 201,
    constitution_id: 2,
    firm_name: 'Joshi Associates',
    name_per_pan: 'Joshi Associates',
    pincode: 380001,
    city: 'Ahmedabad',
    state: 'Gujarat',
  },
  106: {
    entityType: 'firm',
    pan: 'AAKCG9753N',
    managerId: 201,
    constitution_id: 3,
    firm_name: 'Singh Capital Services',
    name_per_pan: 'Singh Capital Services',
    firm_email: 'singh.capital@example.in',
    is_firm_email_verified: true,
    pincode: 110001,
    city: 'New Delhi',
    state: 'Delhi',
    contact_person_mobile: 0,
  },
  112: {
    entityType: 'individual',
    pan: 'BWXPR4112K',
    managerId: 201,
    assignee_name: 'Arjun Reddy',
    mobile_no: '9876500032',
    email: 'arjun.reddy@example.in',
    is_email_verified: true,
  },
});

/** How the check of a PAN ends; any other one may register. */
export const pans = {
  ZZZPB1111A: 'belongs to somebody who was blacklisted: a manager may ask for approval',
  ZZZPB2222B: 'belongs to somebody whose approval is being decided',
  ZZZPR3333C: 'is registered already',
};
