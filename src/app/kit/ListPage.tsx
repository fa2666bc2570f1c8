/*
 * Shows the sample people as a searchable list of cards, loaded page by page. The search text and
 * the size go into the request string, usePages asks for the rows, and the selection is built over
 * the rows it returns. Each card reads and changes its own tick through that selection, and the
 * footer shows up only while something is chosen.
 */
import { useCallback, useState } from 'react';
import { go } from '../../core/address';
import { showToast } from '../../core/page/toast';
import { formatIndianNumber } from '../../core/text/numbers';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { PagedList } from '../../ui/lists/PagedList';
import { RecordCard } from '../../ui/lists/RecordCard';
import { SelectAll, useSelection } from '../../ui/lists/Selection';
import { usePages } from '../../ui/lists/usePages';
import { useHere } from '../../ui/screens/ScreenStack';
import { getSamplePeople, type SamplePerson } from './samplePeople';

const idOf = (person: SamplePerson) => person.id;

/** A list of 5,000, ten at a time; "?size=5000" brings them all at once. */
export default function ListPage() {
  // A missing, zero or unreadable size becomes 10: Number(null) is 0 and Number('x') is NaN, and
  // both are falsy.
  const size = Number(new URLSearchParams(useHere().place.search).get('size')) || 10;
  const [search, setSearch] = useState('');
  // The search is encoded so that an '&' typed in it can't start another parameter when the
  // request string is taken apart.
  const pages = usePages(
    getSamplePeople,
    page => ({ param: `pageId=${page}&size=${size}&search=${encodeURIComponent(search)}` }),
    { read: reply => reply.list, keyOf: idOf, size },
  );
  const selection = useSelection(pages.rows, idOf);
  const { has, toggle, chosen } = selection;

  // Keeps one identity between renders as long as has and toggle keep theirs.
  const drawCard = useCallback(
    (person: SamplePerson) => (
      <RecordCard
        number={`# L${person.id}`}
        date="01 January 2027"
        name={person.name}
        pills={[person.status]}
        facts={[
          { icon: 'home', text: person.product },
          { icon: 'direction', text: person.city },
          { icon: 'person', text: person.manager },
        ]}
        foot={['Loan Amount', `₹ ${formatIndianNumber(person.amount)}`]}
        mobile={person.mobile}
        onClick={() => showToast({ type: 'info', message: person.name })}
        chosen={has(person.id)}
        onChoose={() => toggle(person.id)}
      />
    ),
    [has, toggle],
  );

  return (
    <Page
      className="ground"
      header={<PageHeader name="All Leads" back />}
      footer={chosen.length > 0 && <CountFoot count={chosen.length} onClick={selection.clear} />}
    >
      <SearchBar
        placeholder="Search Lead by “Name”"
        least={3}
        onChange={setSearch}
        onFilterClick={() => go('/kit/filters')}
      />
      <SelectAll selection={selection} />
      <PagedList pages={pages}>{drawCard}</PagedList>
    </Page>
  );
}
