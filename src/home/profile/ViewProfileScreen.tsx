import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { getProfile, type Profile } from '../../core/requests/verification';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { Icon } from '../../ui/kit/Icon';
import { Page } from '../../ui/kit/Page';
import { PageHeader } from '../../ui/kit/PageHeader';
import { Photo } from '../../ui/kit/Photo';
import { usePhotoUrl } from '../../ui/parts/usePhotoUrl';
import { useEnter } from '../../ui/screens/ScreenStack';
import { basicRows, contactRows, type ProfileRow, professionalRows, signatoryRows, staffRows } from './profileRows';
import './ViewProfileScreen.css';

const partners: (string | undefined)[] = [Role.DMA, Role.DMAUL];

export default function ViewProfileScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { roleType, entityType } = useAppSelector(state => state.users.user_details) ?? {};
  const { name, url } = useAppSelector(state => state.users.homepage?.profile) ?? {};
  const photo = usePhotoUrl(url);
  const [profile, setProfile] = useState<Profile>({ basicInfo: { entityType } });

  useEnter(async () => {
    const reply = await dispatch(getProfile()).unwrap();
    if (reply?.status) setProfile(reply.data);
  });

  return (
    <Page header={<PageHeader backButton needArrow needArrowOnClick={() => go(paths.home)} />}>
      <div className="profile">
        <header>
          <Photo src={photo} size={85} />
          <h2>
            {name} <Icon name="verified" size={20} title={t('Verified')} />
          </h2>
        </header>
        {partners.includes(roleType?.[0]) ? (
          <PartnerProfile profile={profile} />
        ) : (
          <ProfileSection rows={staffRows(profile)} />
        )}
      </div>
    </Page>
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

/** Too long for the end of their line. */
const ownLine = ['Nature of Business', 'Email', 'Firm Name', 'Firm Email', 'Products'];

function ProfileSection({ title, hint, rows }: ProfileSectionProps) {
  const t = useT();
  return (
    <section>
      {title && <h3>{t(title)}</h3>}
      {hint && <EditHint text={t(hint)} />}
      <dl>
        {rows.map(({ key, value }) => (
          <div key={key} className={ownLine.includes(key) && value !== '-' ? 'own-line' : undefined}>
            <dt>{t(key)}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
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
