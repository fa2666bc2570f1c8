/*
 * Shows the search bar, the dropdowns and the search sheet with made-up lists. A `CustomDropdown`
 * gets a whole list and its setter, while `SelectDropdown` keeps its value apart from its items.
 * The company field opens the search sheet on focus, and the sheet writes its answer back into
 * that field.
 */
import { useState } from 'react';
import { CustomDropdown } from '../../../ui/kit/fields/CustomDropdown';
import type { CustomDropdownItem } from '../../../ui/kit/fields/CustomDropdownList';
import { SearchBar } from '../../../ui/kit/fields/SearchBar';
import { SelectDropdown } from '../../../ui/kit/fields/SelectDropdown';
import { TextField } from '../../../ui/kit/fields/TextField';
import { SearchListModal } from '../../../ui/kit/sheets/SearchListModal';

/**
 * Ids count from 1 in the order given, so 'Pune', 'Mumbai' get 1 and 2. They are unique within one
 * list, not across lists.
 */
const items = (...values: string[]): CustomDropdownItem[] => values.map((value, at) => ({ id: at + 1, value }));

const managers = ['Asha Kulkarni', 'Ravi Menon', 'Farah Sheikh', 'Gurpreet Singh', 'Meena Iyer'];
/**
 * A long list for the searchable dropdown. The names repeat every five, and the running number
 * keeps each entry distinct: index 0 gives 'Asha Kulkarni 1', index 5 'Asha Kulkarni 6', index
 * 4999 'Meena Iyer 5000'.
 */
const many = Array.from({ length: 5000 }, (_, at) => `${managers[at % managers.length]} ${at + 1}`);

const companies = ['Abcon Textiles', 'Abcon Traders', 'Narmada Foods', 'Narmada Steel'];

/** The shorter the text, the later its reply: an early question's reply comes after a later one's. */
async function findCompanies(text: string) {
  // Only a text of exactly three characters waits 1.5 seconds. Type 'Abc' and then 'Abco': the
  // second reply comes first, and a list that simply showed the latest arrival would end up with
  // the reply to 'Abc'.
  await new Promise(done => setTimeout(done, text.length === 3 ? 1500 : 50));
  // Case doesn't count, and an empty text matches every company, as each string includes the empty
  // one.
  return companies.filter(name => name.toLowerCase().includes(text.toLowerCase())).map(name => ({ name }));
}

export default function Pickers() {
  const [heard, setHeard] = useState('');
  // The City dropdown and the disabled one below it share this list, so a change made in the first
  // reaches the second.
  const [cities, setCities] = useState(items('Pune', 'Mumbai', 'Nagpur'));
  const [products, setProducts] = useState(items('Home Loan', 'Personal Loan', 'Business Loan'));
  const [owners, setOwners] = useState(items(...many));
  const [gender, setGender] = useState<number | string>();
  // Set by focus on the company field and cleared only through the sheet's `close`.
  const [searching, setSearching] = useState(false);
  const [company, setCompany] = useState('');
  return (
    <>
      <SearchBar placeholder="Search Lead" onChange={setHeard} onFilterClick={() => setHeard('filter')} />
      <p>Heard: {heard}</p>
      <CustomDropdown title="City" modalTitle="Cities" data={cities} setData={setCities} />
      <CustomDropdown title="Products" modalTitle="Products" data={products} setData={setProducts} isCheckbox />
      <CustomDropdown
        title="Lead owner"
        modalTitle="Managers"
        data={owners}
        setData={setOwners}
        isSearch
        needUnselect
      />
      <CustomDropdown title="Not yet" data={cities} setData={setCities} title2="Choose a state first" disable />
      <CustomDropdown
        title="Branch"
        data={[]}
        setData={() => {}}
        errors="Please select a branch"
        noDataMessage="No branch in this city"
      />
      <SelectDropdown label="Gender" data={items('Male', 'Female', 'Other')} value={gender} setValue={setGender} />
      <TextField
        label="Company"
        value={company}
        onChange={event => setCompany(event.target.value)}
        onFocus={() => setSearching(true)}
      />
      <SearchListModal
        isOpen={searching}
        title="Company Names"
        searchbarPlaceholder="Search Company by “Name”"
        searchApi={findCompanies}
        setValue={setCompany}
        close={() => setSearching(false)}
      />
    </>
  );
}
