import { getProfile, type Profile } from '../../core/requests/verification';
import { useAppSelector } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Photo } from '../../ui/kit/pictures/Photo';
import { usePhotoUrl } from '../../ui/parts/documents/usePhotoUrl';
import { useReply } from '../../ui/screens/useReply';
import { MenuPage } from '../MenuPage';
import { basicRows, contactRows, type ProfileRow, professionalRows, signatoryRows, staffRows } from './profileRows';
import './ViewProfileScreen.css';

const partners: (string | undefined)[] = [Role.DMA, Role.DMAUL];

export default function ViewProfileScreen() {
  const t = useT();
  const { roleType, entityType } = useAppSelector(state => state.users.user_details) ?? {};
  const { name, url } = useAppSelector(state => state.users.homepage?.profile) ?? {};
  const photo = usePhotoUrl(textOf(url));
  const { reply, waiting } = useReply(getProfile, { loader: false });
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
        {partners.includes(roleType?.[0]) ? (
          <PartnerProfile profile={profile} />
        ) : (
          <ProfileSection rows={staffRows(profile)} />
        )}
      </div>
    </MenuPage>
  );
}

function PartnerProfile({ profile }: { profile: Profile }) {
  const entityType = profile.basicInfo?.entityType;
  const isFirm = entityType === 'firm';
  return (
    <>
      {isFirm && <ProfileSection title="Authorised Signatory Info" rows={signatoryRows(profile)} />}
      <ProfileSection
        title={entityType === 'individual' ? 'Basic Info' : 'Firm Info'}
        hint="Contact Pelto Manager for Any Update Required in Profile"
        rows={basicRows(profile)}
      />
      {isFirm && <ProfileSection title="Contact Details" rows={contactRows(profile)} />}
      <ProfileSection title="Professional Info" rows={professionalRows(profile)} />
    </>
  );
}

interface ProfileSectionProps {
  title?: string;
  /** How to have it changed. */
  hint?: string;
  rows: ProfileRow[];
}

function ProfileSection({ title, hint, rows }: ProfileSectionProps) {
  const t = useT();
  return (
    <section className="card stack">
      {title && <h3>{t(title)}</h3>}
      {hint && <EditHint text={t(hint)} />}
      {rows.map(({ key, value, below }) => (
        <ReadLine key={key} label={key} below={below}>
          {value}
        </ReadLine>
      ))}
    </section>
  );
}

function EditHint({ text }: { text: string }) {
  const t = useT();
  return (
    <>
      <button type="button" id="edit-info-tooltip-trigger" className="plain link" popoverTarget="edit-info-tooltip">
        <Icon name="info" size={20} />
        {t('Edit')}
      </button>
      <p id="edit-info-tooltip" popover="auto">
        {text}
      </p>
    </>
  );
}
