import type { Values } from '../../src/core/base/values';

/** Who manages leads and partners, as pickers list them. */
export const managers = [
  { id: 201, value: 'Neha Sharma' },
  { id: 211, value: 'Anil Deshpande' },
  { id: 212, value: 'Pooja Menon' },
  { id: 213, value: 'Karthik Subramanian' },
];

export const centralOps = ['Farida Khan', 'Gaurav Bhatia', 'Lakshmi Raghavan', 'Nilesh Gaikwad', 'Sneha Kulkarni'].map(
  (full_name, at) => ({ id: 203 + at * 10, full_name }),
);

/** The name behind an id, whichever list it stands in. */
export const staffName = (id?: number) =>
  managers.find(manager => manager.id === id)?.value ?? centralOps.find(member => member.id === id)?.full_name;

export const designations = ['Relationship Manager', 'Team Leader', 'Business Head', 'Telecaller'].map((value, at) => ({
  id: at + 1,
  value,
}));

/** What the firm knows of its people who don't use the app yet, by PAN: some of it is missing. */
export const employees: Record<string, Values | undefined> = {
  ZZZPE1111E: {
    ECode: 'QM2041',
    EmployeeName: 'Tanvi',
    LastName: 'Kulkarni',
    PermanentNo: 'ZZZPE1111E',
    Mobile: '9822011223',
    EMail: 'tanvi.kulkarni@quillmere.example',
    pincode: '411001',
    state: 'Maharashtra',
    city: 'Pune',
    dialler_id: '712',
    grade: 'M2',
  },
  ZZZPE2222E: { ECode: 'QM2077', EmployeeName: 'Rakesh', PermanentNo: 'ZZZPE2222E', Mobile: '9822044556' },
};
