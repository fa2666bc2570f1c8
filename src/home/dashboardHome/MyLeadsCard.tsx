/*
 * Sums up the leads in three counts, with a button to the leads page and, where the store has a
 * video, a link that opens it in a pop-up. The numbers shown are read from the store, while the
 * reply of getLeadCounts serves here only to tell that the request has been answered.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { reportPage } from '../../core/reports/analytics';
import { getLeadCounts } from '../../core/requests/home';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CountTiles } from '../../ui/kit/page/Counts';
import { Icon } from '../../ui/kit/pictures/Icon';
import { VideoPopUp } from '../../ui/parts/VideoPopUp';
import { useReply } from '../../ui/screens/useReply';
import './MyLeadsCard.css';

export function MyLeadsCard() {
  const t = useT();
  const { lead_count: count, lead_video: video } = useAppSelector(state => state.users);
  const [videoOpen, setVideoOpen] = useState(false);
  const { reply, waiting } = useReply(getLeadCounts, { loader: false });

  // Counts already in the store stay visible during a new request and after a failed one. With
  // neither counts nor a reply, the tiles show waiting while the request runs and failure once it
  // has ended.
  const isKnown = Boolean(count || reply);

  const viewLeads = () => {
    reportPage('View_Leads');
    go(paths.leads);
  };

  // `as const` keeps each pair a tuple of label and count, where a plain array would mix the two
  // types.
  const counts = [
    ['Leads', count?.total_count],
    ['In Progress', count?.total_progress_count],
    ['Closed', count?.total_closed_count],
  ] as const;

  return (
    <section className="card my-leads">
      <header>
        <h3>{t('My Leads')}</h3>
        {video && (
          <button type="button" className="plain link" onClick={() => setVideoOpen(true)}>
            <Icon name="play" size={20} />
            {t('How to Add Leads')}
          </button>
        )}
      </header>
      <p className="muted">{t('Your leads summary this month')}</p>
      <CountTiles counts={counts} waiting={!isKnown && waiting} failed={!isKnown && !waiting} />
      <CooldownButton noTimer expand="block" fill="outline" title="View Leads" onClick={viewLeads} />
      <VideoPopUp isOpen={videoOpen} close={() => setVideoOpen(false)} title={t('How to Add Leads')} src={video} />
    </section>
  );
}
