/*
 * Shows a partner the cards of his own team, a button to invite members and, if the servers name
 * one, a video on how to invite. One reply feeds both the cards and the video's address, so both
 * arrive together. Whether the pop-up is open is kept here, because the link and the pop-up stand
 * in different places of the page.
 */
import { useState } from 'react';
import { paths } from '../../core/paths';
import { getTeamCounts } from '../../core/requests/teams';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useWide } from '../../ui/kit/useWide';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { VideoPopUp } from '../../ui/parts/VideoPopUp';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { teamCards } from '../buckets';
import { BucketCards } from './BucketCards';

/** A partner's own team. */
export function DmaTeamsPanel() {
  const t = useT();
  const wide = useWide();
  // Until the store has the status ACTIVE, the invite button stays disabled; an unknown status
  // counts as not active.
  const isActive = useAppSelector(state => state.users.userStatus === DmaStatus.ACTIVE);
  const answer = useReply(getTeamCounts, { loader: false });
  const [videoOpen, setVideoOpen] = useState(false);
  const video = textOf(answer.reply?.video_link);
  usePageReport('Invite_employee');
  usePageReport(' DMA_page');

  // Without an address this is the empty text and no button is drawn. The same element serves the
  // header and, on wide screens, the top of the page's body.
  const videoLink = video && (
    <button type="button" className="plain link row" onClick={() => setVideoOpen(true)}>
      <Icon name="video" size={20} />
      {t('How To Invite Team Members')}
    </button>
  );

  return (
    <DashboardPage
      title="Teams"
      className="ground"
      endItem={videoLink}
      footer={<CooldownButton title="Invite Team Member" disabled={!isActive} routerLink={paths.inviteTeamMember} />}
    >
      <div className="stack">
        {wide && videoLink}
        <BucketCards cards={teamCards} answers={[answer]} />
      </div>
      <VideoPopUp
        isOpen={videoOpen}
        close={() => setVideoOpen(false)}
        title={t('How To Invite Team Members')}
        src={video}
      />
    </DashboardPage>
  );
}
