// The script travels inside its page: no imports. It asks for nothing that old browsers lack: customers have any phone.

interface Reply {
  status?: unknown;
  message?: unknown;
  /** The link's token is refused. */
  isOver?: boolean;
}

const form = document.querySelector('form') as HTMLFormElement;
const submit = form.elements.namedItem('submit_consent') as HTMLButtonElement;

/** What the link says, wherever in the address it stands. */
function parameter(name: string) {
  const [, value = ''] = new RegExp(`[?&]${name}=([^&#]*)`).exec(location.href) ?? [];
  const text = value.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function showDone() {
  form.hidden = true;
  const done = document.createElement('p');
  done.className = 'done';
  done.setAttribute('role', 'status');
  done.textContent = 'Consent submitted successfully!';
  document.querySelector('main')?.append(done);
  done.scrollIntoView();
}

async function send(id: string, token: string, answer: string): Promise<Reply> {
  const query = `consentVal=${answer}&t=${encodeURIComponent(token)}`;
  const address = `${form.dataset.api}lead/cibil_consent_update/${encodeURIComponent(id)}?${query}`;
  // On a bad line the customer would wait for minutes, with nothing to tap.
  const limit = new AbortController();
  setTimeout(() => limit.abort(), 30_000);
  const response = await fetch(address, { method: 'PUT', signal: limit.signal });
  const isOver = response.status === 401;
  const reply: Reply | null = await response.json().catch(() => null);
  return { ...reply, isOver, status: response.ok && reply?.status };
}

form.addEventListener('submit', async event => {
  event.preventDefault();
  const id = parameter('pcc_id');
  const token = parameter('t');
  if (!id || !token) return alert('Invalid link!');

  submit.disabled = true;
  const answer = String(new FormData(form).get('accept_consent'));
  const { status, message, isOver }: Reply = await send(id, token, answer).catch(() => ({}));
  submit.disabled = false;
  if (typeof message === 'string' && message) alert(message);
  else if (isOver) alert('Please open the link again');
  else if (!status) alert('Your answer could not be sent. Please check your connection and try again.');
  if (!status) return;
  // Loaded again, the page still knows of the answer.
  history.replaceState(null, '', `${location.href.replace(/#.*/, '')}&success=true`);
  showDone();
});

if (parameter('success').toLowerCase() === 'true') showDone();

export {};
