import { url } from '../../core/http/url';
import { getProfile, type Profile } from '../../core/requests/verification';
import { useAppSelector } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { givenMobile } from '../../core/text/mobile';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard, type ReadRow } from '../../ui/kit/page/ReadCard';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { professionalRows } from '../../ui/parts/partners/partnerRows';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';

/** All that is known of an approved partner. */
export default function ApprovedDmaAboutScreen() {
  const dmaId = useDmaId();
  const answer = useReply(getProfile, { param: url`${dmaId}/UserDetail` });
  const marking = useAppSelector(state => textOf(state.users.dmaFlow?.dmaType));
  return (
    <Page className="ground" header={<PageHeader name="About" backButton needArrow />}>
      <div className="stack narrow">
        <Awaited answer={answer}>
          {({ data: profile = {} }) => (
            <>
              <ReadCard rows={identityRows(profile, marking)} />
              <ReadCard title="Basic Info" rows={contactRows(profile)} />
              <ReadCard title="Professional Info" rows={professionalRows(profile)} />
            </>
          )}
        </Awaited>
      </div>
    </Page>
  );
}

function identityRows({ basicInfo: known = {} }: Profile, marking: string): ReadRow[] {
  const firmType = textOf(known.signaTary);
  return [
    {
      label: known.entityType === 'individual' ? 'DMA Name' : 'Applicant’s name',
      value: textOf(known.contact_person_name),
    },
    ...(firmType ? [{ label: 'Firm Type', value: firmType }] : []),
    { label: 'Mobile', value: textOf(known.mobile) },
    { label: 'DMA Type', value: marking },
    { label: 'Created Date', value: formatDate(textOf(known.createdAt), 'dd mmmm yyyy') },
  ];
}

const contactRows = ({ basicInfo: known = {} }: Profile): ReadRow[] => [
  { label: 'Alternate Mobile', value: textOf(givenMobile(known.alternate_mobile)) },
  { label: 'Email', value: textOf(known.email), below: true },
  { label: 'City', value: textOf(known.city) },
  { label: 'State', value: textOf(known.state) },
  { label: 'Pincode', value: textOf(known.pin) },
];
