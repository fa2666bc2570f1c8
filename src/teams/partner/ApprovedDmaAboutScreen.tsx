/*
 * Shows the profile of an approved partner in three read-only cards: who he is, how to reach him
 * and what he does. The profile is fetched by the partner's id, while his DMA type comes from the
 * store, where ApprovedDmaInfoScreen puts it before it opens this page.
 */
import { url } from '../../core/http/url';
import { getProfile } from '../../core/requests/verification';
import { useAppSelector } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { identityRows, professionalRows, reachRows } from '../../ui/parts/partners/partnerRows';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';

/** All that is known of an approved partner. */
export default function ApprovedDmaAboutScreen() {
  const dmaId = useDmaId();
  // For a partner with the id 12 the parameter is 12/UserDetail.
  const answer = useReply(getProfile, { param: url`${dmaId}/UserDetail` });
  // Not part of the rows built from the profile: if the page is opened without passing through the
  // info screen, this row has whatever the store holds.
  const marking = useAppSelector(state => textOf(state.users.dmaFlow?.dmaType));
  return (
    <Page className="ground" header={<PageHeader name="About" back />}>
      <div className="stack narrow">
        <Awaited answer={answer}>
          {({ data: profile = {} }) => (
            <>
              <ReadCard
                rows={[
                  ...identityRows(profile),
                  { label: 'DMA Type', value: marking },
                  { label: 'Created Date', value: formatDate(textOf(profile.basicInfo?.createdAt), 'dd mmmm yyyy') },
                ]}
              />
              <ReadCard title="Basic Info" rows={reachRows(profile, 'Alternate Mobile')} />
              <ReadCard title="Professional Info" rows={professionalRows(profile)} />
            </>
          )}
        </Awaited>
      </div>
    </Page>
  );
}
