/*
 * Invites the user to the training videos with a short text and a button that calls openTraining,
 * beside a drawing of a screen with a play sign. The drawing is inline and needs no request, and
 * it is hidden from screen readers because it adds nothing to the text.
 */
import { useT } from '../../core/text/text';
import { openTraining } from '../../core/user/userSites';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import './KnowledgeCenterCard.css';

export function KnowledgeCenterCard() {
  const t = useT();
  // Later shapes in the drawing cover earlier ones, so their order matters: the orange line of 30
  // lies over the pale one of 84 and looks like a video about a third played.
  return (
    <section className="card knowledge home-row">
      <div>
        <h3>{t('Knowledge Center')}</h3>
        <p className="muted">{t('Stay updated with our knowledge center.')}</p>
        <CooldownButton fill="outline" title="Explore Videos" onClick={openTraining} />
      </div>
      <svg viewBox="0 0 160 120" aria-hidden="true">
        <ellipse cx="80" cy="110" rx="70" ry="7" fill="#d6e4fa" />
        <rect x="22" y="14" width="116" height="76" rx="8" fill="#1b2230" />
        <rect x="28" y="20" width="104" height="64" rx="4" fill="#eaf2fe" />
        <path d="M70 90h20l4 16H66z" fill="#8a93a6" />
        <circle cx="80" cy="52" r="17" fill="#0165e1" />
        <path d="M75 43l13 9-13 9z" fill="#fff" />
        <path d="M38 76h84" stroke="#b9cdf0" strokeWidth="4" strokeLinecap="round" />
        <path d="M38 76h30" stroke="#ffb020" strokeWidth="4" strokeLinecap="round" />
        <path d="M112 104h38v-8h-38zM116 96h32v-8h-32z" fill="#ffb020" />
        <path d="M116 96h32v-8h-32z" fill="#1d9a4a" />
      </svg>
    </section>
  );
}
