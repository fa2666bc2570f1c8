/*
 * Renders the sandbox's web pages as HTML strings. `sandboxPage` picks one by path, and `frame`
 * puts the shared head and title around it. The home page is drawn from the demo data and the
 * world's messages; the others stand in for outside pages, whose buttons lead back to the app with
 * the outcome in the address. The one thing stored on the way is the answer to an e-sign.
 */
import { ScoreType } from '../src/core/tables/bureau';
import { blacklisting } from './demo/lenders';
import { wasBlacklisted } from './demo/people';
import { unserved } from './demo/places';
import { products } from './demo/products';
import { pans } from './demo/registrations';
import { scopeOf } from './demo/reports';
import { employees } from './demo/staff';
import { plain } from './markup';
import type { World } from './world';

/**
 * Title and content go in as they are, so text that may hold markup has to pass through `plain` in
 * the caller.
 */
const frame = (title: string, content: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{font:16px/1.5 system-ui;max-width:760px;margin:24px auto;padding:0 16px}td,th{padding:6px 12px 6px 0;text-align:left;vertical-align:top}code{font-size:15px}</style>
<h1>${title}</h1>${content}</html>`;

/**
 * People without a note are left out of the table. In the score lists a condition that fails gives
 * false, which `filter(Boolean)` removes before joining. The two codes in the first sentence are
 * written out, so they must be kept equal to those in `otp`.
 */
const home = ({ people, messages }: World) =>
  frame(
    'Sandbox',
    `<p>Sign in with one of these mobile numbers. Every OTP of four digits is <code>1234</code>, of six digits <code>123456</code>.</p>
<table><tr><th>Mobile</th><th>Who</th></tr>${people
      .filter(({ note }) => note)
      .map(
        ({ mobile, name, note }) =>
          `<tr><td><code>${mobile}</code></td><td>${plain(name || 'New')}: ${plain(note)}</td></tr>`,
      )
      .join('')}</table>
<p><button onclick="fetch('/sandbox/reset', { method: 'POST' }).then(() => location.reload())">Start over</button>
<button onclick="fetch('/sandbox/reset?leads=5000', { method: 'POST' }).then(() => location.reload())">Start over with 5,000 more leads</button></p>
<h2>Credit reports</h2><p>${products
      .flatMap(({ category }) => category)
      .map(category => 'score_type' in category && `${category.name}: ${category.score_type}`)
      .filter(Boolean)
      .join('<br>')}</p>
<p>Of customers without an application: ${people
      .filter(({ note }) => note)
      .map(({ id, name }) => scopeOf(id) !== ScoreType.BOTH && `${name} gets ${scopeOf(id)}`)
      .filter(Boolean)
      .join(', ')}, all others Both.</p>
<h2>Lenders</h2>
<p>${blacklisting} has all customers on its blacklist. HDFC Bank serves nobody at the pin code <code>${unserved}</code>.</p>
<p>For a personal loan Tata Capital makes an offer at once from an IRR of 12 on, below it by the customer's income, and none below 8.</p>
<h2>Registering</h2>
<p>Any PAN may register, except these. Nobody is served at the pin code <code>${unserved}</code>; <code>411045</code> has two cities.</p>
<table><tr><th>PAN</th><th></th></tr>${Object.entries(pans)
      .map(([pan, what]) => `<tr><td><code>${pan}</code></td><td>${what}</td></tr>`)
      .join('')}${Object.keys(employees)
      .map(pan => `<tr><td><code>${pan}</code></td><td>belongs to an employee, who can be invited</td></tr>`)
      .join('')}</table>
<p>The DMAs with the mobile numbers ${people
      .filter(wasBlacklisted)
      .map(({ mobile }) => `<code>${mobile}</code>`)
      .join(', ')} are blacklisted.</p>
<h2>Sent messages</h2>${
      messages
        .map(
          ({ to, text, link }) =>
            `<p><b>${plain(to)}</b><br>${plain(text)}${link ? ` <a href="${plain(link)}">${plain(link)}</a>` : ''}</p>`,
        )
        .join('') || '<p>None yet.</p>'
    }`,
  );

/** The page where a partner signs. Its buttons lead back to the page that he came from, or end the one over the app on a phone. */
const esignPage = () =>
  frame(
    'e-sign',
    `<p>Sign your agreement by Aadhaar.</p>
<p><button onclick="end('signed', 'success')">Sign</button> <button onclick="end('refused', 'failure')">Refuse</button>
<button onclick="history.back()">Close</button></p>
<script>
async function end(answer, status) {
  await fetch('/sandbox/e-sign/' + answer, { method: 'POST' });
  const [, back] = location.href.split('?redirect_url=');
  const next = new URL(back ?? location.href);
  next.searchParams.set(back ? 'status' : 'type', status);
  location.replace(next);
}
</script>`,
  );

/** The page where a customer shows a lender his accounts: it leads back to the address in its own. */
const connectPage = (name: string) =>
  frame(
    plain(name),
    `<p>${[
      ['Connect', 'COMPLETED'],
      ['Cancel', 'CANCELLED'],
    ]
      .map(
        ([title, status]) =>
          `<button onclick="location.replace(new URLSearchParams(location.search).get('back') + '?status=${name.startsWith('GST') ? 'GST' : 'BC'}_${status}')">${title}</button>`,
      )
      .join(' ')}</p>`,
  );

/** A lender's page that a customer is sent to. Each button leads back to the address in its own, with what it adds. */
const lenderPage = (name: string, ways: Record<string, string> = { Finish: '' }) =>
  frame(
    plain(name),
    `<p>${Object.entries(ways)
      .map(
        ([title, added]) =>
          `<button onclick="location.replace(new URLSearchParams(location.search).get('back') + '${added}')">${title}</button>`,
      )
      .join(' ')}
<button onclick="history.back()">Close</button></p>`,
  );

/** What a payment's key tells of it: see `checkPnbPaymentResult`. */
const payments = (key: string) => ({
  Pay: `?paymentResKey=${key}.Success&via=upi`,
  'Pay later': `?paymentResKey=${key}.Pending`,
  Decline: `?paymentResKey=${key}.Txn_Failure`,
});

/** Pages for people: the list of users and messages, and what stands in for the firm's own web pages. */
export const sandboxPage = (path: string, world: World) => {
  // Of '/sandbox/pages/pay-7' the split gives '', 'sandbox', 'pages' and 'pay-7', so the slice
  // leaves the kind and the name.
  const [kind, name = ''] = path.split('/').slice(2);
  // The buttons of `esignPage` post to '/sandbox/e-sign/signed' or '/sandbox/e-sign/refused', and
  // the last part is kept as the answer. The request then falls through to the home page, which
  // the button's script ignores.
  if (kind === 'e-sign') world.esign.answer = name;
  if (kind === 'pages' && name === 'e-sign') return esignPage();
  // Whatever is not under 'pages' shows the home page, so the checks below deal with page names
  // alone.
  if (kind !== 'pages') return home(world);
  // With no `ways` given there is a Finish button that adds nothing: it returns to the `back`
  // address as it stands.
  if (name.startsWith('visit-')) return lenderPage(name.replace('visit-', '').replace('-', ' '));
  // The prefix has to go first, because `connectPage` looks at the start of the name: one that
  // begins with 'GST' returns 'GST_COMPLETED' or 'GST_CANCELLED', any other 'BC_COMPLETED' or
  // 'BC_CANCELLED'.
  if (name.startsWith('connect-')) return connectPage(name.replace('connect-', '').replace('-', ' '));
  if (name.startsWith('sign-')) return lenderPage(name, { Sign: '' });
  // The name doubles as the payment's key: 'pay-7' returns with
  // '?paymentResKey=pay-7.Success&via=upi' when paid. It goes through `plain` here because
  // `lenderPage` does that for its title but not for the texts that the buttons add.
  if (name.startsWith('pay-')) return lenderPage(name, payments(plain(name)));
  const content = '<p>A page outside the app. <a href="mailto:support@vantisel.example">Mail us</a></p>';
  // The order counts. Hyphens become spaces before decoding, so 'terms-of-use' reads 'terms of
  // use' while an encoded '%2D' stays a hyphen. `plain` comes last, since decoding can bring out
  // characters that it has to escape.
  return frame(plain(decodeURIComponent(name.replace(/-/g, ' '))), content);
};
