/*
 * Offers the ways to a customer's credit score and shows what a good score brings. One button
 * starts a new lead and opens the customer form, the other shares a link that carries the score
 * type. Each depends on a permission of its own, so a user may see both, one or neither, while the
 * benefits are shown to everybody. A help video is added below them if the server names one.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { url } from '../../core/http/url';
import { shareCustomerLink } from '../../core/lead/shareLeadLink';
import { paths } from '../../core/paths';
import { getCreditScoreVideo } from '../../core/requests/bureau';
import { startLead } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { FeatureId, hasFeature } from '../../core/tables/features';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Divider } from '../../ui/kit/page/Divider';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Animation } from '../../ui/kit/pictures/Animation';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import { VideoPopUp } from '../../ui/parts/VideoPopUp';
import { useReply } from '../../ui/screens/useReply';
import { checkIn, scoreTypeOf } from './bureauCheck';
import './CheckCreditScoreScreen.css';

/**
 * The text is both the key for translation and the React key of its row, so no two entries may
 * have the same text.
 */
const benefits: readonly [icon: IconName, text: string][] = [
  ['percent', 'Lower Interest Rates'],
  ['activity', 'Quicker Approvals on Loan/Credit Cards'],
  ['card', 'Higher Credit Card Limit'],
];

/** The two ways to a customer's credit score: here, or by a link on the customer's own phone. */
export default function CheckCreditScoreScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  // Undefined while no user details are stored; `hasFeature` is then asked with undefined.
  const permissions = useAppSelector(state => state.users.user_details?.permissions);
  // Taken from the check in the store and written into the shared link as `score_type`, so the
  // link follows the check in hand at the time of the click.
  const scoreType = useAppSelector(state => scoreTypeOf(checkIn(state)));
  // Asked for without a loader, so the page can be used before the reply is there. Until then, and
  // when the reply has no link, the video's button is not drawn.
  const video = textOf(useReply(getCreditScoreVideo, { loader: false }).reply?.video_link);
  // Opens and closes the video. The pop-up itself stays mounted and is steered by `isOpen`,
  // whether or not there is a video.
  const [watching, setWatching] = useState(false);

  // The lead is started before the page changes, and the order matters: the form behind
  // `addBureauScore` takes its key and its way back from the lead's state, so it should mount on
  // the new lead and not on the one before.
  const begin = () => {
    dispatch(startLead());
    go(paths.addBureauScore);
  };

  // Back always leads home, wherever the user came from. The sharing button starts no lead and
  // leaves the page open.
  return (
    <Page header={<PageHeader back={() => go(paths.home)} />}>
      <div className="credit-score-ways stack narrow">
        <Animation name="speedometer" size={140} loop />
        <h1>{t('Check Credit Score')}</h1>
        {hasFeature(permissions, FeatureId.CHECK_CREDIT_SCORE) && (
          <CooldownButton expand="block" onClick={begin}>
            <Icon name="person" /> {t('Generate for a Lead')}
          </CooldownButton>
        )}
        {hasFeature(permissions, FeatureId.SHARE_CREDIT_SCORE) && (
          <CooldownButton
            expand="block"
            fill="outline"
            onClick={() => shareCustomerLink(url`&check_score=true&score_type=${scoreType}`)}
          >
            <Icon name="share" /> {t('Share with a Lead')}
          </CooldownButton>
        )}
        <Divider />
        <h3>{t('Benefits of having a lead with a good bureau score')}</h3>
        <ul className="rows">
          {benefits.map(([icon, text]) => (
            <li key={text} className="row">
              <Icon name={icon} /> {t(text)}
            </li>
          ))}
        </ul>
        {video && (
          <button type="button" className="plain link row" onClick={() => setWatching(true)}>
            <Icon name="play" /> {t('How To Check Credit Score')}
          </button>
        )}
      </div>
      <VideoPopUp
        isOpen={watching}
        close={() => setWatching(false)}
        title="How To Check Credit Score"
        frameTitle="checkScoreVideo player"
        src={video}
      />
    </Page>
  );
}
