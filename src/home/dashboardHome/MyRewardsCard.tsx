/*
 * Shows the user's loyalty points, with one button to the rewards site and one to fetch the points
 * again. findPoints does the asking, and useAnswer runs it and hands back the reply, its state and
 * `load`, which the sync button calls. While waiting, grey bars replace the text, but the coin and
 * the buttons stay in place.
 */
import { openInAppBrowser } from '../../core/device/browser';
import { ask } from '../../core/http/ask';
import { getLoyaltyPoints } from '../../core/requests/home';
import { settings } from '../../core/settings';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { openRewards } from '../../core/user/userSites';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useAnswer } from '../../ui/screens/useReply';
import './MyRewardsCard.css';

/**
 * The 800 ms are counted from the reply, not from the press: an answer that takes 500 ms is shown
 * after about 1300.
 */
async function findPoints() {
  const reply = await ask(getLoyaltyPoints, { loader: false });
  // The wait is long enough to be seen: the points are often the same as before.
  await new Promise(done => setTimeout(done, 800));
  return reply;
}

export function MyRewardsCard() {
  const t = useT();
  // findPoints is defined outside the component, so the hook is given the same function on each
  // render.
  const { reply, waiting, failed, outdated, load } = useAnswer('points', findPoints, { once: true });

  // `aria-busy` tells screen readers of the wait that the bars show to the eye. Without points in
  // the reply, a dash stands in their place.
  return (
    <section className="card my-rewards" aria-busy={waiting}>
      {waiting ? (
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
            <b>{textOf(reply?.data_res?.available_points || '-')}</b> {t('Points Available')}
          </p>
        </div>
      )}
      <Animation name="coin" size={56} loop />
      <footer className="row">
        <CooldownButton title="View Details" onClick={openRewards} />
        <CooldownButton fill="outline" title="Sync Rewards" onClick={load} />
      </footer>
      {(failed || outdated) && (
        <p className="my-rewards-error" role="alert">
          {t('User not found')}
        </p>
      )}
    </section>
  );
}
