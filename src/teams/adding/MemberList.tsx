/*
 * Draws a searchable, paged list of team members with one status and leaves the look of each row
 * to its caller. The search text is state of this component and goes into every page request;
 * `usePages` does the loading and `PagedList` the drawing.
 */
import { type ReactNode, useState } from 'react';
import { url } from '../../core/http/url';
import type { Contact } from '../../core/records/contact';
import { fetchDmaList } from '../../core/requests/teams';
import { textOf } from '../../core/text/words';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { PagedList } from '../../ui/lists/PagedList';
import { type Pages, usePages } from '../../ui/lists/usePages';

/**
 * Used both in the request and by `usePages`; the two have to agree, or the paging would reckon
 * with another page length than the server was asked for.
 */
const size = 50;

/**
 * Joins both values, so that rows without an id still differ by their number: id 7 with mobile 98
 * gives '7 98'.
 */
const keyOf = ({ id, mobile }: Contact) => `${textOf(id)} ${textOf(mobile)}`;

interface MemberListProps {
  name: string;
  /** The `DmaStatus` that the people of the list have in common. */
  status: string;
  searchHint: string;
  /**
   * The pages are passed along with the member so that a row can reload the list after an action,
   * as the invitee list does.
   */
  children: (member: Contact, pages: Pages<Contact>) => ReactNode;
}

/** The people of the user's own team. */
export function MemberList({ name, status, searchHint, children }: MemberListProps) {
  const [search, setSearch] = useState('');
  // The request is built from the current `search` and `status` on each render; only the page
  // number comes from `usePages`. `read` takes the rows out of the reply's `list`.
  const pages = usePages(
    fetchDmaList,
    page => ({ param: url`?pageId=${page}&size=${size}&status=${status}&searchItem=${search}` }),
    { read: ({ list }) => list, keyOf, size },
  );
  return (
    <Page className="ground" header={<PageHeader name={name} back />}>
      <div className="stack">
        <SearchBar
          placeholder={searchHint}
          least={3}
          value={search}
          onChange={setSearch}
          onClear={() => setSearch('')}
        />
        <PagedList pages={pages} cardHeight={70}>
          {member => children(member, pages)}
        </PagedList>
      </div>
    </Page>
  );
}
