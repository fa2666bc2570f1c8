/*
 * Makes a File for a document out of nothing but its key, which supplies the kind, the number and
 * the name. The key's ending decides the form: ".pdf" gives a PDF of those three texts, everything
 * else an SVG card in the colours of its kind.
 */
import { plain } from '../markup';
import { pdf } from '../pdf';

const kinds: Record<string, [title: string, paper: string, head: string] | undefined> = {
  PAN: ['PERMANENT ACCOUNT NUMBER', '#cfe0ee', '#9fbfda'],
  Aadhaar: ['AADHAAR', '#f8efe2', '#e8c79c'],
  AadhaarBack: ['ADDRESS', '#f8efe2', '#e8c79c'],
  Photo: ['', '#dfe9fa', '#dfe9fa'],
  Cheque: ['CANCELLED CHEQUE', '#e6f1e8', '#a9cdb2'],
};

const card = (kind: string, number: string, name: string) => {
  // A kind without an entry becomes its own title, on grey paper.
  const [title, paper, head] = kinds[kind] ?? [kind, '#eef0f5', '#cdd3df'];
  const portrait =
    '<circle cx="190" cy="210" r="44" fill="#8fa3b8"/><path d="M110 350a80 70 0 01160 0z" fill="#8fa3b8"/>';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 856 540" width="856" height="540" font-family="system-ui,sans-serif" fill="#1b2230">
<rect width="856" height="540" rx="28" fill="${paper}"/><path d="M0 96V28A28 28 0 0128 0h800a28 28 0 0128 28v68z" fill="${head}"/>
<text x="428" y="62" font-size="32" font-weight="700" text-anchor="middle">${plain(title)}</text>${portrait}
<text x="330" y="220" font-size="22">Name</text><text x="330" y="262" font-size="34" font-weight="700">${plain(name)}</text>
<text x="110" y="460" font-size="52" font-weight="700" letter-spacing="4">${plain(number)}</text></svg>`;
};

/** "PAN_BWXPS4821K_Sunita_Kale.jpg" is drawn from what its name says. */
export function paper(key: string) {
  // The g flag lets one replace strip both the leading folder and the extension. The rest
  // parameter gathers every part after the number, so names of several words survive.
  const [kind = '', number = '', ...name] = key.replace(/^Document\/|\.\w+$/g, '').split('_');
  if (key.endsWith('.pdf'))
    return new File([Buffer.from(pdf([kind, number, name.join(' ')]), 'base64')], key, { type: 'application/pdf' });
  return new File([card(kind, number, name.join(' '))], key, { type: 'image/svg+xml' });
}
