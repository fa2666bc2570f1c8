import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { getHelpdesk, type Helpdesk } from '../../core/requests/home';
import { useAppDispatch } from '../../core/store/store';
import { whatsAppLink } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { Divider } from '../../ui/kit/Divider';
import { Icon } from '../../ui/kit/Icon';
import { Page } from '../../ui/kit/Page';
import { PageHeader } from '../../ui/kit/PageHeader';
import { Photo } from '../../ui/kit/Photo';
import { usePhotoUrl } from '../../ui/parts/usePhotoUrl';
import { useEnter } from '../../ui/screens/ScreenStack';
import { Faqs } from './Faqs';
import './ContactUsScreen.css';

export default function ContactUsScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const [{ manager, address }, setHelpdesk] = useState<Helpdesk>({});

  useEnter(async () => {
    const reply = await dispatch(getHelpdesk()).unwrap();
    if (reply?.status) setHelpdesk(reply.data);
  });

  return (
    <Page
      className="contact-us"
      header={<PageHeader name="Contact Us" headerBg="" backButton needArrow needArrowOnClick={() => go(paths.home)} />}
    >
      {manager && <Manager {...manager} />}
      <section>
        <h2>{t('Vantisel Support')}</h2>
        <p>{t('Need help with any concerns?')}</p>
        {address?.contactno && (
          <p>
            {t('Toll Free Number')}:{' '}
            <a href={`tel:${address.contactno}`}>
              <b>{address.contactno}</b>
            </a>
          </p>
        )}
        <button type="button" className="plain link contact-us-way" onClick={() => go(paths.writeToUs)}>
          <Icon name="message" />
          {t('Write to us')}
        </button>
      </section>
      <Divider />
      <section>
        <h2>{t('Contact Us')}</h2>
        <p>{address?.address}</p>
        {address?.maplink && (
          <a className="contact-us-way" href={address.maplink} target="_blank" rel="noopener">
            <Icon name="direction" />
            {t('Get Direction')}
          </a>
        )}
      </section>
      <Divider />
      <Faqs />
    </Page>
  );
}

function Manager({ name, mobile = '', profile_url }: NonNullable<Helpdesk['manager']>) {
  const t = useT();
  const photo = usePhotoUrl(profile_url);
  return (
    <section className="contact-us-manager">
      <Photo src={photo} size={60} />
      <div className="grow">
        <Icon name="hand" size={20} /> {t('Hey, this is')} <b>{name}</b>
        <p>{t('Your Pelto Manager. How may I assist you?')}</p>
      </div>
      <a className="header-icon" href={`tel:${mobile}`} aria-label={t('Call')}>
        <Icon name="phone" />
      </a>
      <a className="header-icon" href={whatsAppLink(mobile)} target="_blank" rel="noopener" aria-label="WhatsApp">
        <Icon name="whatsApp" />
      </a>
    </section>
  );
}
