/*
 * Frames the lender list with a title and a column of letters. The flow data in the store says how
 * the user came here, which sets the title's wording and where back leads. The chosen letter is
 * kept here and handed to the panel, which does the filtering.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { setProductFlow } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { byLender, byProduct, ProductTypeIds } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { usePageReport } from '../../ui/screens/usePageReport';
import { LenderListPanel } from './LenderListPanel';
import './AllLendersScreen.css';

/**
 * Spreading the string gives one entry per capital letter, the case that the panel compares with.
 */
const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** The lenders of a sub-product, or all that the firm works with. */
export default function AllLendersScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { title, from } = useAppSelector(state => state.lead.productFlowData) ?? {};
  const product = useAppSelector(state => state.users.productFlow?.id);
  const [letter, setLetter] = useState<string>();
  usePageReport('lead_journey_all_lender_page');

  const isByLender = from === byLender.from;
  // The id is turned into a number before comparing, so “5” and 5 count alike; a missing one
  // becomes NaN and equals nothing.
  const areInsurers = !isByLender && Number(product) === ProductTypeIds.INSURANCE;

  const leave = () => {
    // The way in was read during rendering, so the reset on the next line can't change where this
    // leads.
    go(isByLender ? paths.home : paths.subProduct);
    dispatch(setProductFlow({ ...byProduct, title: '', from: '' }));
    setLetter(undefined);
  };

  return (
    <Page
      header={
        <PageHeader name={`${t(textOf(title).trim())} ${t(areInsurers ? 'Insurers' : 'Lenders')}`} back={leave} />
      }
    >
      <div className="all-lenders">
        <LenderListPanel letter={letter} />
        <nav aria-label="A-Z">
          {letters.map(one => (
            <button key={one} type="button" aria-pressed={one === letter} onClick={() => setLetter(one)}>
              {one}
            </button>
          ))}
        </nav>
      </div>
    </Page>
  );
}
