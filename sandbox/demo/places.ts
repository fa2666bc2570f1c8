/** Cities and states by pin code. */
export const places: Record<string, [city: string, state: string][]> = {
  '400001': [['Mumbai', 'Maharashtra']],
  '411001': [['Pune', 'Maharashtra']],
  '411045': [
    ['Pune', 'Maharashtra'],
    ['Baner', 'Maharashtra'],
  ],
  '560001': [['Bengaluru', 'Karnataka']],
  '110001': [['New Delhi', 'Delhi']],
  '380001': [['Ahmedabad', 'Gujarat']],
  '600001': [['Chennai', 'Tamil Nadu']],
  '500001': [['Hyderabad', 'Telangana']],
  '700001': [['Kolkata', 'West Bengal']],
  '744301': [['Car Nicobar', 'Andaman and Nicobar Islands']],
};

/** Partners who live here can't be served. */
export const unserved = '744301';

const all = Object.entries(places).flatMap(([pincode, found]) =>
  found.map(([name, state]) => ({ name, state, pincode })),
);

/** Each city once, as filters offer them; leads without a city stand under "unknown". */
export const cities = [
  ...all.filter(({ name }, at) => all.findIndex(other => other.name === name) === at),
  { name: 'Unknown', state: '', pincode: '' },
].map((city, at) => ({ id: at + 1, ...city }));
