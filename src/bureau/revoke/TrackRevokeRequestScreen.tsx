/*
 * Looks up a revoke request by its tracking id and shows its status, or a line saying that nothing
 * was found. One state value holds the last reply, and what is drawn follows from it. While a
 * request is still at its first stage, the customer's link can be sent again, after which the
 * search starts over empty.
 */
import { type FormEvent, useState } from 'react';
import { askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { type RevokeRequest, resendRevokeLink, trackRevokeRequest } from '../../core/requests/consentRevoke';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { TextField } from '../../ui/kit/fields/TextField';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { useLatest } from '../../ui/kit/useLatest';
import { useGiven } from '../../ui/screens/ScreenStack';
import './revoke.css';

/**
 * What askHere resolves to for a reply that carries a revoke request, taken from the function
 * itself so that the two can't drift apart.
 */
type Found = Awaited<ReturnType<typeof askHere<{ data?: RevokeRequest }>>>;

/** Where a request to revoke a consent stands. */
export default function TrackRevokeRequestScreen() {
  const t = useT();
  const latest = useLatest();
  const signedIn = useAppSelector(state => Boolean(state.users.user_details?.access_token));
  // Signing in only sets the default. A caller that passes false hides the back button from a
  // signed-in user too.
  const { needBack = signedIn } = useGiven<{ needBack?: boolean }>();
  const [id, setId] = useState('');
  const [found, setFound] = useState<Found>();

  const search = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Takes the earlier result away at once, so that it doesn't stand below a new id while the
    // answer is pending.
    setFound(undefined);
    latest(askHere(trackRevokeRequest, { param: url`/${id}`, refusals: true }), setFound);
  };

  // Three cases follow: no reply yet draws nothing, a good reply with data draws the card, and any
  // other reply draws the alert. A good reply without data therefore counts as not found.
  const request = found?.status ? found.data : undefined;

  // Emptying the id also disables the search button until something is typed.
  const clear = () => {
    setFound(undefined);
    setId('');
  };

  return (
    <Page header={<PageHeader name="Track Revoke Request" back={needBack} />}>
      <div className="narrow stack">
        <form className="revoke-search" onSubmit={search} noValidate>
          <TextField
            placeholder="Enter Tracking ID"
            habits={['lettersAndDigits', 'capitals']}
            maxLength={6}
            enterKeyHint="search"
            value={id}
            onText={setId}
          />
          <CooldownButton type="submit" title="Search" disabled={!id} />
        </form>
        {request && <Request {...request} onResent={clear} />}
        {found && !request && <p role="alert">{t('No data found for the given tracking ID.')}</p>}
      </div>
    </Page>
  );
}

function Request({ trackingId, status, date, onResent }: RevokeRequest & { onResent: () => void }) {
  const t = useT();

  const resend = async () => {
    const reply = await askHere(resendRevokeLink, { param: url`/${trackingId}`, refusals: true });
    // Without a reply there is nothing to report, and the card stays as it is.
    if (!reply) return;
    const message = reply.status
      ? 'Revoke link retriggered successfully'
      : textOf(reply.message) || 'Failed to retrigger revoke link';
    showToast({ type: reply.status ? 'success' : 'error', message: t(message) });
    // Only success clears the search. After a refusal the card remains, so the link can be sent
    // once more from the same place.
    if (reply.status) onResent();
  };

  // The test for the resend button reads the status as the server sent it, before translation, and
  // is case-sensitive: “Revoke initiated” anywhere in the text shows the button, “Revoke
  // Initiated” doesn't.
  return (
    <div className="card stack" role="status">
      <div>
        <ReadLine label="ID:">{textOf(trackingId)}</ReadLine>
        <ReadLine label="Status:">{t(textOf(status))}</ReadLine>
        <ReadLine label="Date:">{textOf(date)}</ReadLine>
      </div>
      {textOf(status).includes('Revoke initiated') && (
        <CooldownButton fill="outline" title="Resend Link" onClick={resend} />
      )}
    </div>
  );
}
