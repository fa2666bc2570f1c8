/*
 * Shows the user his own profile for reading: name and photo come from the store, the rest from
 * the reply to `getProfile`. The role picks the body: a partner gets several cards, chosen by
 * whether he is a firm or an individual, and everybody else one card of staff rows. The rows are
 * built elsewhere, so only cards and titles are decided here.
 */
import { isFirm, isIndividual } from '../../core/partner/isFirm';
import { getProfile, type Profile } from '../../core/requests/verification';
import { useAppSelector, useRole } from '../../core/store/store';
import { isPartner } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Photo } from '../../ui/kit/pictures/Photo';
import { usePhotoUrl } from '../../ui/parts/documents/usePhotoUrl';
import { contactPersonRows } from '../../ui/parts/partners/partnerRows';
import { useReply } from '../../ui/screens/useReply';
import { MenuPage } from '../MenuPage';
import { basicRows, professionalRows, signatoryRows, staffRows } from './profileRows';
import './ViewProfileScreen.css';

export default function ViewProfileScreen() {
  const t = useT();
  const role = useRole();
  const entityType = useAppSelector(state => state.users.user_details?.entityType);
  const { name, url } = useAppSelector(state => state.users.homepage?.profile) ?? {};
  const photo = usePhotoUrl(textOf(url));
  const { reply, waiting } = useReply(getProfile, { loader: false });
  // Until a reply with data is there, the entity type from the store stands in. `PartnerProfile`
  // can thus already tell a firm from an individual, and the row builders get a `basicInfo` with
  // the other fields missing.
  const profile = reply?.data ?? { basicInfo: { entityType } };

  return (
    <MenuPage>
      <div className="profile stack narrow" aria-busy={waiting}>
        <header>
          <Photo src={photo} size={85} />
          <h2>
            {textOf(name)} <Icon name="verified" size={20} title={t('Verified')} />
          </h2>
        </header>
        {isPartner(role) ? <PartnerProfile profile={profile} /> : <ReadCard rows={staffRows(profile)} />}
      </div>
    </MenuPage>
  );
}

function PartnerProfile({ profile }: { profile: Profile }) {
  // Only a firm has the signatory and contact cards; the other two cards are shown to each
  // partner.
  const firm = isFirm(profile.basicInfo);
  return (
    <>
      {firm && <ReadCard title="Authorised Signatory Info" rows={signatoryRows(profile)} />}
      <ReadCard title={isIndividual(profile.basicInfo) ? 'Basic Info' : 'Firm Info'} rows={basicRows(profile)}>
        <EditHint />
      </ReadCard>
      {firm && <ReadCard title="Contact Details" rows={contactPersonRows(profile)} />}
      <ReadCard title="Professional Info" rows={professionalRows(profile)} />
    </>
  );
}

/** Tells how to have the profile changed. */
function EditHint() {
  // The button opens the text without state or handler: the browser pairs `popoverTarget` with the
  // paragraph's `id`, so the two must stay equal and unique on the page.
  const t = useT();
  return (
    <>
      <button type="button" id="edit-info-tooltip-trigger" className="plain link" popoverTarget="edit-info-tooltip">
        <Icon name="info" size={20} />
        {t('Edit')}
      </button>
      <p id="edit-info-tooltip" popover="auto">
        {t('Contact Pelto Manager for Any Update Required in Profile')}
      </p>
    </>
  );
}
