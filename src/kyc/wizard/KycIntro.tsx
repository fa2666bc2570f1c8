/*
 * Shows the introduction to the KYC: two numbered points, a note and one button to begin. It keeps
 * no state; beginning and going back are left to the two callbacks it is given.
 */
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useWide } from '../../ui/kit/useWide';
import './KycIntro.css';

interface KycIntroProps {
  start: () => void;
  close: () => void;
}

/**
 * The order here is the numbering on the page, as each number is the index plus one. A title also
 * serves as the React key, so two points can't share one. Texts are stored untranslated and pass
 * through `t` while rendering.
 */
const points = [
  {
    title: 'Enter Personal & Professional details required for KYC',
    picture: '/images/icons/kyc/basic-info-icon.svg',
  },
  {
    title: 'Keep these documents ready',
    text: 'PAN, Aadhaar, Passport Photo, GST Certificate, Registration Certificate, Address proof, Cancelled Cheque',
    picture: '/images/icons/kyc/documents-icon.svg',
  },
];

/** What a partner needs for his KYC, told before the first step. */
export function KycIntro({ start, close }: KycIntroProps) {
  const t = useT();
  const wide = useWide();
  // One element for both layouts: a narrow page has it in the footer, a wide one below the text,
  // so it never shows twice.
  const button = <CooldownButton title="Get Started" onClick={start} noTimer />;
  return (
    <Page header={<PageHeader back={close} />} footer={!wide && button}>
      <div className="kyc-intro narrow">
        <h2>{t('Complete Your KYC in Just 2 Simple Steps')}</h2>
        <ol>
          {points.map(({ title, text, picture }, at) => (
            <li key={title}>
              <b className="kyc-intro-number">{at + 1}</b>
              <div>
                <h3>{t(title)}</h3>
                {text && <p className="muted">{t(text)}</p>}
              </div>
              <img src={picture} alt="" width="72" height="72" />
            </li>
          ))}
        </ol>
        <p className="kyc-intro-secure">
          <Icon name="shield" size={20} /> {t('100% secure KYC')}
        </p>
        {wide && <div className="button-row">{button}</div>}
      </div>
    </Page>
  );
}
