export type Id = number | string;

export interface Option {
  id: string | number;
  value: string;
}

export interface PersonName {
  first_name?: string;
  middle_name?: string;
  last_name?: string;
}

/** A member of the firm's staff who can be given a lead or a partner. */
export interface StaffMember {
  id: Id;
  full_name: string;
}

/** A member of the staff as lists have him: each list knows him by other fields. */
export interface ListedStaff extends Partial<StaffMember> {
  value?: string;
  /** What he does. */
  name?: string;
}
