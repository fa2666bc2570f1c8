/*
 * Draws one card for each entry of `actions`, with a button that starts the action and one that
 * shares it as a link. Each button shows only if the user's permissions hold the feature named for
 * it. Both ways first put that feature into the store as the lead creation type; then `start` goes
 * to another page and `share` hands out a link with a fresh random key.
 */
import { go } from '../../core/address';
import { randomId } from '../../core/device/random';
import { url } from '../../core/http/url';
import { shareLeadLink } from '../../core/lead/shareLeadLink';
import { paths } from '../../core/paths';
import { reportPage } from '../../core/reports/analytics';
import { setLeadCreationType } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { FeatureId, hasFeature } from '../../core/tables/features';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Animation } from '../../ui/kit/pictures/Animation';
import './QuickActionsCard.css';

/** The permissions are also what leads that come of an action are marked with. */
const actions = [
  {
    heading: 'Credit Score',
    button: 'Check',
    picture: 'speedometer',
    path: paths.checkCreditScore,
    event: 'check_credit_score',
    mayStart: FeatureId.CHECK_CREDIT_SCORE,
    mayShare: FeatureId.SHARE_CREDIT_SCORE,
  },
  {
    heading: 'Add Leads',
    button: 'Add',
    picture: 'newLead',
    path: paths.addLeads,
    event: 'Add_lead',
    mayStart: FeatureId.ADD_LEAD,
    mayShare: FeatureId.SHARE_INVITE,
  },
] as const;

/**
 * Taken from the list itself, so that a new entry there needs no second change here.
 */
type Action = (typeof actions)[number];

export function QuickActionsCard() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { user_details: user, userStatus, homepage } = useAppSelector(state => state.users);
  // Only a DMA can be inactive. For other roles, or before the user is known, this is false or
  // undefined, and the start button stays enabled.
  const inactive = user?.roleType?.includes(Role.DMA) && userStatus !== DmaStatus.ACTIVE;
  const scoreType = homepage?.scope_type;

  const start = ({ mayStart, event, path }: Action) => {
    // The mark is set before leaving, so that it is in the store when the next page opens.
    dispatch(setLeadCreationType({ leadCreationtype: mayStart }));
    reportPage(event);
    go(path);
  };

  const share = ({ mayShare }: Action) => {
    // Only an explicit false stops the sharing. A homepage that has not come yet, or one without
    // the flag, lets it go on.
    if (homepage?.profile?.user_flag === false) return;
    dispatch(setLeadCreationType({ leadCreationtype: mayShare }));
    // An invitation names the user by `login_id`. The link for the credit score carries the kind
    // of score instead, which is known by now, as its button is disabled without `scoreType`.
    if (mayShare === FeatureId.SHARE_INVITE) shareLeadLink(url`&token_key=${randomId(8)}&login_id=${user?.id}`);
    else shareLeadLink(url`&check_score=true&score_type=${scoreType}&token_key=${randomId(8)}`, { agent_id: null });
  };

  return (
    <div className="quick-actions">
      {actions.map(action => (
        <section key={action.heading} className="card">
          <Animation name={action.picture} size={64} />
          <h3>{t(action.heading)}</h3>
          <div className="row">
            {hasFeature(user?.permissions, action.mayStart) && (
              <CooldownButton noTimer disabled={inactive} title={action.button} onClick={() => start(action)} />
            )}
            {hasFeature(user?.permissions, action.mayShare) && (
              <IconButton
                title={`${t('Share')}: ${t(action.heading)}`}
                icon="share"
                // The customer's page can't tell by itself which report to fetch.
                disabled={action.mayShare === FeatureId.SHARE_CREDIT_SCORE && !scoreType}
                onClick={() => share(action)}
              />
            )}
          </div>
        </section>
      ))}
    </div>
  );
}
