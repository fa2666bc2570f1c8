/*
 * Lists the consultants for the lender and loan held in the store, page by page, with a name
 * search and a separate filter page. Lender and sub-product come from the flow data, the filter
 * from the lead state and the search from this screen; together they form one query. Each
 * consultant is drawn as a card with links to call or write.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { url, urlWhenSet } from '../../core/http/url';
import { paths } from '../../core/paths';
import { type Consultant, getConsultants } from '../../core/requests/catalogue';
import { setConsultantFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { PagedList } from '../../ui/lists/PagedList';
import { usePages } from '../../ui/lists/usePages';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { filterQuery } from './consultantFilter';
import './LenderLoanConsultantsScreen.css';

/**
 * Goes both into the query and to the pager, which must agree on how long a full page is.
 */
const size = 20;

/** The people of a lender who help with one of its loans. */
export default function LenderLoanConsultantsScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { lenderId, subProductId, loanTitle } = useAppSelector(state => state.lead.productFlowData) ?? {};
  // Appended to the query with no separator between, so it has to bring its own.
  const narrowed = useAppSelector(state => filterQuery(state.lead));
  const [search, setSearch] = useState('');
  // The second argument is false until both ids are known, which keeps “undefined” out of the
  // query. For page 2 of sub-product 7 and lender 3 it begins
  // ?size=20&pageId=2&subproduct_id=7&lender_id=3, followed by the search, if any, and the filter.
  const pages = usePages(
    getConsultants,
    subProductId !== undefined &&
      lenderId !== undefined &&
      (page => ({
        param:
          url`?size=${size}&pageId=${page}&subproduct_id=${subProductId}&lender_id=${lenderId}` +
          urlWhenSet({ searchItem: search }) +
          narrowed,
      })),
    { read: reply => reply.data, keyOf: consultant => consultant.id, size },
  );

  // Without a sub-product the list above has nothing to ask for.
  useExitWithout(subProductId, paths.lenderLoanTypes);

  // Both ways out of this screen empty the search. The filter is left alone here, so that the
  // filter page opens with what was chosen before.
  const leaveFor = (path: string) => {
    go(path);
    setSearch('');
  };

  const leave = () => {
    leaveFor(paths.lenderLoanTypes);
    // Only going back to the loan types drops the filter, or it would narrow the consultants of
    // the next loan too.
    dispatch(setConsultantFilter({}));
  };

  return (
    <Page className="ground" header={<PageHeader name={`${t(textOf(loanTitle))} ${t('Consultants')}`} back={leave} />}>
      <div className="stack">
        <SearchBar
          placeholder="Search Consultants by “Name”"
          least={3}
          value={search}
          onChange={setSearch}
          onFilterClick={() => leaveFor(paths.consultationFilter)}
        />
        <PagedList pages={pages} cardHeight={110}>
          {drawCard}
        </PagedList>
      </div>
    </Page>
  );
}

/**
 * Defined outside the component, so the list gets the same function on each render. It may stand
 * below its use, because the screen renders only after the whole module has run.
 */
const drawCard = (consultant: Consultant) => <ConsultantCard {...consultant} />;

/**
 * Location, phone and email each drop out when missing, leaving no empty line or dead link. The
 * two links show only an icon, so their labels are what a screen reader has to announce.
 */
function ConsultantCard({ full_name, designation, location, mobile_number, email }: Consultant) {
  const t = useT();
  return (
    <article className="card consultant">
      <div className="grow">
        <h3>{textOf(full_name)}</h3>
        <p className="muted">{textOf(designation)}</p>
        {location && (
          <p className="muted small">
            <Icon name="direction" size={16} /> {textOf(location)}
          </p>
        )}
      </div>
      {mobile_number && (
        <a className="icon-button" href={`tel:${mobile_number}`} aria-label={t('Call')}>
          <Icon name="phone" />
        </a>
      )}
      {email && (
        <a className="icon-button" href={`mailto:${email}`} aria-label={t('Email')}>
          <Icon name="mail" />
        </a>
      )}
    </article>
  );
}
