/*
 * Shows who blacklisted a partner, when and why, and lets a business head accept or reject him.
 * The three texts are handed over by the page before and aren't fetched here, while the id for the
 * request comes from `useDmaId`. Either button runs `decide`, which sends the new status, returns
 * to the team list and then updates the partner flow in the store.
 */
import { returnTo, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { updateDmaStatus } from '../../core/requests/teams';
import { moveDma } from '../../core/store/flows';
import { useAppDispatch, useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { useGiven } from '../../ui/screens/ScreenStack';

/**
 * All three are optional, as the page may be opened without them.
 */
interface Blacklisting {
  blacklisted_by?: string;
  blacklisted_at?: string;
  blacklisted_reason?: string;
}

/** A business head decides whether a blacklisted partner may come back. */
export default function BlacklistedDmaInfoScreen() {
  const dmaId = useDmaId();
  const dispatch = useAppDispatch();
  // For any other role the footer is `false`, which React doesn't render: the same card can be
  // read, but there is nothing to decide with.
  const isHead = useRole() === Role.BUH;
  // `textOf` stands between these and the card because each may be missing. The date also has the
  // words 'Invalid date' cut out, so that a date which could not be formatted leaves its row
  // without that text.
  const { blacklisted_by, blacklisted_at, blacklisted_reason } = useGiven<Blacklisting>();

  const decide = async (status: string) => {
    // The id is the path and the status the query, so partner 12 gives `12?status=` followed by
    // the chosen status. Reject and Accept differ in nothing but that status.
    const decided = ask(updateDmaStatus, { param: url`${dmaId}?status=${status}` });
    // The order matters: the answer comes first, then the way back to the list, and `moveDma`
    // last. A falsy outcome dispatches nothing, so the partner flow stays as it was.
    if (await thenHere(decided, () => returnTo(paths.teamList))) dispatch(moveDma());
  };

  return (
    <Page
      className="ground"
      header={<PageHeader name="Blacklisted DMA Info" back={paths.dmaDetails} />}
      footer={
        isHead && (
          <>
            <CooldownButton fill="outline" title="Reject" onClick={() => decide(DmaStatus.BLACKLISTEDFIRM)} />
            <CooldownButton title="Accept" onClick={() => decide(DmaStatus.KYC)} />
          </>
        )
      }
    >
      <div className="narrow">
        <ReadCard
          rows={[
            { label: 'Blacklisted By', value: textOf(blacklisted_by) },
            { label: 'Blacklisted At', value: textOf(blacklisted_at).replace('Invalid date', '') },
            { label: 'Blacklisted Reason', value: textOf(blacklisted_reason), below: true },
          ]}
        />
      </div>
    </Page>
  );
}
