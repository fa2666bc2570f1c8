/*
 * Shows the user where to get help: a manager where the reply names one, the support number, the
 * way to the complaint form, the office address with its map link, and the questions at the end.
 * One helpdesk request feeds the manager, the number and the address, while Faqs loads its own
 * data. Until the reply comes, placeholders stand where the number and the address will be.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { getHelpdesk, type Helpdesk } from '../../core/requests/home';
import { useAppSelector } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Photo } from '../../ui/kit/pictures/Photo';
import { ContactLinks } from '../../ui/parts/ContactLinks';
import { usePhotoUrl } from '../../ui/parts/documents/usePhotoUrl';
import { useReply } from '../../ui/screens/useReply';
import { Faqs } from './Faqs';
import './ContactUsScreen.css';

export default function ContactUsScreen() {
  const t = useT();
  // Undefined while the user's details or role types are absent, which then counts as not being a
  // partner.
  const isPartner = useAppSelector(state => state.users.user_details?.roleType?.includes(Role.DMA));
  const { reply, waiting } = useReply(getHelpdesk, { loader: false });
  // Both are undefined before the reply and when it has no data, so each use below has to allow
  // for that.
  const { manager, address } = reply?.data ?? {};

  // A partner gets the manager's section, still empty, while the reply is awaited; other users get
  // it only once a manager has come. If the wait ends without a manager, the section goes away for
  // partners too.
  return (
    <Page
      className="contact-us ground"
      header={<PageHeader name="Contact Us" back={() => go(paths.home)} headerBg="" />}
    >
      <div className="stack narrow">
        {(manager || (waiting && isPartner)) && (
          <section className="contact-us-manager">{manager && <Manager {...manager} />}</section>
        )}
        <section className="card">
          <h3>{t('Vantisel Support')}</h3>
          <p className="muted">{t('Need help with any concerns?')}</p>
          {waiting && <Skeleton width={230} height={22} />}
          {address?.contactno && (
            <p className="muted">
              {t('Toll Free Number')}:{' '}
              <a href={`tel:${address.contactno}`}>
                <b>{textOf(address.contactno)}</b>
              </a>
            </p>
          )}
          <button type="button" className="plain link contact-us-way" onClick={() => go(paths.writeToUs)}>
            <Icon name="message" />
            {t('Write to us')}
          </button>
        </section>
        <section className="card">
          <h3>{t('Contact Us')}</h3>
          {waiting && <Skeleton height={88} />}
          <p className="muted">{textOf(address?.address)}</p>
          {address?.maplink && (
            <a className="contact-us-way" href={address.maplink} target="_blank" rel="noopener">
              <Icon name="direction" />
              {t('Get Direction')}
            </a>
          )}
        </section>
        <Faqs />
      </div>
    </Page>
  );
}

/**
 * Rendered only with a manager at hand, so the props are never null as a whole. A mobile left out
 * falls back to the default, so ContactLinks is not handed undefined.
 */
function Manager({ name, mobile = '', profile_url }: NonNullable<Helpdesk['manager']>) {
  const t = useT();
  const photo = usePhotoUrl(profile_url);
  return (
    <>
      <Photo src={photo} size={60} />
      <div className="grow">
        <Icon name="hand" size={20} /> {t('Hey, this is')} <b>{textOf(name)}</b>
        <p className="muted">{t('Your Pelto Manager. How may I assist you?')}</p>
      </div>
      <div className="row">
        <ContactLinks mobile={mobile} />
      </div>
    </>
  );
}
