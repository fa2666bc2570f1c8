/*
 * Offers the lenders for a lead, lets the user search and tick them, and sends the ticked ones to
 * become applications. The offer comes from `useOfferedLenders`, while the ticks live in the store
 * as `activeLender`; only the search text is local. `chosen` joins the two, and it is what the
 * footer counts and `proceed` sends. Going on ends in `toSelected`, with or without a request,
 * whereas `back` wipes the ticks, the stored list and the adding mode.
 */
import { useState } from 'react';
import { go, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { isAgainstSecurities } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import type { OfferedLender } from '../../core/records/application';
import { addLenders, getApplications } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { setActiveLender, setAddMoreLenders, setLenderListData } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { toLower } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SearchBar } from '../../ui/kit/fields/SearchBar';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ChoicesWaiting, LenderChoices } from '../../ui/parts/LenderChoice';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { useUnsettled, whileUnsettled } from '../../ui/parts/leads/useUnsettled';
import { TryAgain } from '../../ui/screens/TryAgain';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { LenderCard } from './LenderCard';
import { useOfferedLenders } from './useOfferedLenders';

/**
 * One shared array, so that the fallback for a missing list is the same object on each render.
 */
const none: OfferedLender[] = [];

/** Servers write an id as a number or as a text. */
const isSame = (one: OfferedLender, other: OfferedLender) => String(one.id) === String(other.id);

/** The lenders that may take the lead. Those ticked become its applications. */
export default function LenderSelectionScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const ticked = useAppSelector(state => state.lead.activeLender) ?? none;
  const { leadId, isAdding, answer } = useOfferedLenders();
  // Asked for only to learn whether the lead already has applications. If it has, the footer is
  // told that nothing need be ticked.
  const applications = useReply(getApplications, leadId !== undefined && { param: url`/${leadId}`, loader: false });
  const [search, setSearch] = useState('');
  useUnsettled();
  usePageReport('personal_loan_lenders');

  const lenders = answer.reply ?? none;
  // Fewer than three characters filter nothing: 'ba' leaves the full list, 'ban' narrows it. A
  // lender without a name drops out once the filter works.
  const shown =
    search.length < 3 ? lenders : lenders.filter(({ name }) => toLower(name)?.includes(search.toLowerCase()));
  const isTicked = (lender: OfferedLender) => ticked.some(other => isSame(other, lender));
  // Taken from all offered lenders, not from `shown`: with two ticked and a search that matches
  // one of them, the count stays 2 and both are sent. A tick in the store for a lender no longer
  // offered is left out.
  const chosen = lenders.filter(isTicked);
  const isLas = isAgainstSecurities(lead);

  // Writes a new array to the store each time. Removal goes by id as text, so a lender ticked with
  // id 7 is also unticked by a record with id '7'.
  const toggle = (lender: OfferedLender) =>
    dispatch(setActiveLender(isTicked(lender) ? ticked.filter(other => !isSame(other, lender)) : [...ticked, lender]));

  const toSelected = () => {
    // The next screens know a lead that was just created by this id alone.
    dispatch(patchLeadFlow({ leadId }));
    go(paths.selectedLenders);
    setSearch('');
    dispatch(setAddMoreLenders(false));
  };

  const proceed = async () => {
    // With nothing ticked there is nothing to add, so no request is made and the stored lender
    // list stays as it was.
    if (!chosen.length) return toSelected();
    // Each row is the full lender record plus two marks; note that `checked` is a boolean but
    // `is_insert` is a text.
    const rows = chosen.map(lender => ({ ...lender, checked: true, is_insert: 'true' }));
    // The address ends in true here, while SelectedLendersScreen sends the same request with false
    // when it settles the list.
    const adding = () => ask(addLenders, { param: url`/${leadId}/true`, data: { lenders: rows } });
    await thenHere(whileUnsettled(leadId, adding), () => {
      dispatch(setLenderListData(chosen));
      toSelected();
    });
  };

  // Undoes what this screen keeps in the store, so that a later visit does not begin with old
  // ticks. Where it leads depends on the loan: custodian selection for one against securities,
  // professional details for others.
  const back = () => {
    go(isLas ? paths.custodianSelection : paths.professionalInfo);
    setSearch('');
    dispatch(setActiveLender([]));
    dispatch(setAddMoreLenders(false));
    dispatch(setLenderListData([]));
    dispatch(patchLeadFlow({ isLenderSelected: false }));
  };

  const footer = () => {
    // Follows the rows on view. A search that matches nothing therefore leaves no footer at all,
    // because `lenders` is not empty and the Proceed button below is for an empty offer.
    if (shown.length)
      return (
        <CountFoot
          count={chosen.length}
          label="Selected"
          mayBeNone={Boolean(applications.reply?.data?.length)}
          onClick={proceed}
        />
      );
    // The lead has all lenders already.
    return isAdding && !lenders.length && !answer.waiting && <CooldownButton title="Proceed" onClick={toSelected} />;
  };

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name="All Lenders"
          back={back}
          endItem={lead.via !== 'share' && <HandOnButtons title="Select Manager" />}
        />
      }
      footer={footer()}
    >
      <div className="stack">
        <p role="status">
          {answer.reply ? `${t('Choose from the')} ${shown.length} ${t('lenders given below')}` : '\u00a0'}
        </p>
        <SearchBar
          value={search}
          placeholder="Search by “Lenders”"
          onChange={setSearch}
          onClear={() => setSearch('')}
        />
        {shown.length > 0 && (
          <LenderChoices subject={shown}>
            {shown.map(lender => (
              <LenderCard
                key={lender.id}
                lender={lender}
                chosen={isTicked(lender)}
                toggle={() => toggle(lender)}
                isLas={isLas}
              />
            ))}
          </LenderChoices>
        )}
        {answer.waiting && !lenders.length && <ChoicesWaiting />}
        {!answer.waiting && !shown.length && (
          <TryAgain load={answer.load} title="Retry" message={answer.failed ? undefined : 'No Data Found'} />
        )}
      </div>
    </Page>
  );
}
