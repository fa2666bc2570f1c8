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
