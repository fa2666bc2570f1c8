/*
 * Shows the user's ID card or QR code, and hands over the one in view as a PNG, by download or by
 * sharing. The link in the QR code is asked for when the screen is entered, and the buttons of
 * that tab wait for it. At a click, `hand` turns the SVG that `drawing` points to into a picture
 * and passes it to the function that delivers it.
 */
import { useRef, useState } from 'react';
import { deliverNamedFile } from '../../core/device/delivery';
import { randomId } from '../../core/device/random';
import { shareFile, sharesFiles } from '../../core/device/share';
import { url } from '../../core/http/url';
import { ownLeadLink } from '../../core/lead/shareLeadLink';
import { downloadAgreement } from '../../core/partner/downloadAgreement';
import { getIdCard, type IdCard } from '../../core/requests/home';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { usePhotoUrl } from '../../ui/parts/documents/usePhotoUrl';
import { useEnter } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { MenuPage } from '../MenuPage';
import { QrCard, UserCard } from './cards';
import { svgToPng } from './svgToPng';
import './IdCardScreen.css';

/**
 * Besides choosing the card, `name` becomes part of the saved file's name.
 */
const tabs = [
  { name: 'id-card', title: 'ID Card', download: 'Download ID', share: 'Share ID' },
  { name: 'qr-code', title: 'QR Code', download: 'Download QR Code', share: 'Share QR Code' },
] as const;

export default function IdCardScreen() {
  const { roleType, user_status } = useAppSelector(state => state.users.user_details) ?? {};
  // Only the first role counts. It decides on the label of the code, on the agreement button, and
  // on whether the QR tab needs an active status.
  const isPartner = roleType?.[0] === Role.DMA;
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  // Until the reply comes an empty record is used, so the card is drawn at once with its lines
  // blank.
  const user: IdCard = useReply(getIdCard).reply?.user ?? {};
  const [link, setLink] = useState<string>();
  const photo = usePhotoUrl(user.profile_url);
  const drawing = useRef<SVGSVGElement>(null);

  useEnter(async () => {
    // A link once received is kept when the screen is entered again. If none came, the next entry
    // tries anew, with another random key.
    if (!link) setLink(await ownLeadLink(url`&token_key=${randomId(8)}`));
  });

  // Takes the delivering function and returns the click handler, so download and share differ in
  // that argument alone. The ref is read at the click and not while rendering, because it is set
  // only once the SVG is mounted.
  const hand = (deliver: (png: string, fileName: string) => unknown) => async () => {
    if (drawing.current) deliver(await svgToPng(drawing.current), `vantisel-${tab.name}.png`);
  };

  const isQrCode = tab.name === 'qr-code';
  // Both cards can use the same ref, as only one of them is mounted at a time.
  const card = { user, photo, ref: drawing };
  return (
    <MenuPage name="Vantisel Code">
      <div className="id-card-page stack narrow">
        <Segments
          segments={tabs.map(one => ({
            ...one,
            disabled: one.name === 'qr-code' && isPartner && user_status !== DmaStatus.ACTIVE,
          }))}
          chosen={tab.name}
          onChange={name => setTab(tabs.find(one => one.name === name) ?? tabs[0])}
        />
        {isQrCode ? (
          <QrCard {...card} link={link} />
        ) : (
          <UserCard {...card} codeLabel={isPartner ? 'Vantisel Code' : 'Emp Code'} />
        )}
        <div key={tab.name} className="id-card-buttons">
          <CooldownButton
            fill="outline"
            title={tab.download}
            disabled={isQrCode && !link}
            onClick={hand(deliverNamedFile)}
          />
          {sharesFiles() && (
            <CooldownButton fill="outline" title={tab.share} disabled={isQrCode && !link} onClick={hand(shareFile)} />
          )}
        </div>
        {!isQrCode && isPartner && user.Is_agreement_download && (
          <CooldownButton expand="block" fill="outline" title="Download Agreement" onClick={downloadAgreement} />
        )}
      </div>
    </MenuPage>
  );
}
