import { useEffect } from 'react';
import { signal, useSignal } from '../../../core/base/signal';
import { escapeHtml, textOf } from '../../../core/text/words';

const tags =
  'b strong i em u s small sub sup mark span a br hr p div ul ol li h1 h2 h3 h4 h5 h6 table thead tbody tr th td';

const formatting = {
  ALLOWED_TAGS: tags.split(' '),
  ALLOWED_ATTR: ['href', 'colspan', 'rowspan', 'start', 'type'],
  ALLOW_DATA_ATTR: false,
  // Links may lead to pages, calls, mails and what has no scheme.
  ALLOWED_URI_REGEXP: /^(https?:|tel:|mailto:|[^a-z]|[\w+.-]+([^\w+.:-]|$))/i,
};

const sanitise = signal<((text: string) => string) | undefined>(undefined);

async function fetchSanitiser() {
  if (sanitise.get()) return;
  const { default: purifier } = await import('dompurify');
  purifier.addHook('afterSanitizeAttributes', element => {
    if (!element.hasAttribute('href')) return;
    element.setAttribute('target', '_blank');
    element.setAttribute('rel', 'noopener');
  });
  sanitise.set(text => purifier.sanitize(text, formatting));
}

/**
 * The one way to show a text with markup in it: formatting and links show, whatever could run is dropped. Until its
 * code is here the text shows without its markup.
 */
export function Markup({ text: given }: { text?: string }) {
  const text = textOf(given);
  const clean = useSignal(sanitise);
  const plain = !/[<&]/.test(text);
  useEffect(() => {
    if (!plain) fetchSanitiser().catch(() => {});
  }, [plain]);
  if (plain) return text;
  if (!clean) return withoutMarkup(text);
  // biome-ignore lint/security/noDangerouslySetInnerHtml: cleaned above
  return <span dangerouslySetInnerHTML={{ __html: clean(text) }} />;
}

/** The text is parsed apart from the page: nothing in it runs or loads. */
function withoutMarkup(text: string) {
  const { body } = new DOMParser().parseFromString(text, 'text/html');
  for (const element of body.querySelectorAll('script, style')) element.remove();
  return body.textContent;
}

/** Writes markup around names and typed text, which show letter for letter: markup`Delete <b>${name}</b>?` */
export const markup = (fixed: TemplateStringsArray, ...values: (string | number | null | undefined)[]) =>
  fixed.reduce((text, part, at) => text + escapeHtml(String(values[at - 1] ?? '')) + part);
