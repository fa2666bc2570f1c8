import { useEffect, useEffectEvent, useState } from 'react';
import { openInAppBrowser } from '../../core/device/browser';
import { getLoyaltyPoints } from '../../core/requests/home';
import { settings } from '../../core/settings';
import { useAppDispatch } from '../../core/store/store';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { openRewards } from '../../core/user/userSites';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Animation } from '../../ui/kit/pictures/Animation';
import './MyRewardsCard.css';

export function MyRewardsCard() {
  const t = useT();
  const dispatch = useAppDispatch();
  const [points, setPoints] = useState<number | string>('-');
  const [loading, setLoading] = useState(true);
  const [found, setFound] = useState(true);

  const load = async () => {
    setLoading(true);
    const reply = await dispatch(getLoyaltyPoints({ loader: false })).unwrap();
    setFound(Boolean(reply?.status));
    if (reply?.status) setPoints(reply.data_res?.available_points || '-');
    // Long enough to be seen: the points are often the same as before.
    setTimeout(() => setLoading(false), 800);
  };

  const start = useEffectEvent(load);
  useEffect(() => void start(), []);

  return (
    <section className="card my-rewards" aria-busy={loading}>
      {loading ? (
        <div className="my-rewards-text">
          <Skeleton width="45%" height={22} />
          <Skeleton width="70%" height={18} />
          <Skeleton width="90%" height={18} />
          <Skeleton width="40%" height={36} />
        </div>
      ) : (
        <div className="my-rewards-text">
          <header>
            <h3>{t('My Rewards')}</h3>
            <button type="button" className="plain link" onClick={() => openInAppBrowser(settings.REWARDS_TERMS_URL)}>
              {t('T&C*')}
            </button>
          </header>
          <p className="muted small">
            {t('Last updated on')} {formatDate(new Date(), 'dd mmm yyyy')}
          </p>
          <p>{t('Check your loyalty rewards and redeem them soon')}</p>
          <p>
            <b>{points}</b> {t('Points Available')}
          </p>
        </div>
      )}
      <Animation name="coin" size={56} loop />
      <footer className="row">
        <CooldownButton title="View Details" onClick={openRewards} />
        <CooldownButton fill="outline" title="Sync Rewards" onClick={load} />
      </footer>
      {!found && (
        <p className="my-rewards-error" role="alert">
          {t('User not found')}
        </p>
      )}
    </section>
  );
}
