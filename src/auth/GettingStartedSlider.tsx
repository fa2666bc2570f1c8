import { type TouchEvent, useEffect, useRef, useState } from 'react';
import { useT } from '../core/text/text';
import { Logo } from '../ui/kit/pictures/Logo';
import { useShown } from '../ui/screens/ScreenStack';
import './GettingStartedSlider.css';

const slides = [
  {
    image: '/images/getting-started/getting-started-image-1.svg',
    header: 'Get Started in No Time',
    subHeader: 'Our easy-to-use app is designed to get you onboarded quickly and start earning instantly',
  },
  {
    image: '/images/getting-started/getting-started-image-2.svg',
    header: "Trusted by the Industry's Best",
    subHeader:
      'Tapped unlimited earning opportunities with our industry credibility and a wealth of experience spanning decades',
  },
  {
    image: '/images/getting-started/getting-started-image-3.svg',
    header: 'Unmatched Nationwide Lender Network',
    subHeader:
      'Meet all customer requirements with 140+ lending partners and a wide variety of products to choose from',
  },
];

const secondsPerSlide = 5;
const swipe = 40;

/** What the app is good for, in pictures that move on by themselves. */
export function GettingStartedSlider({ onSkip }: { onSkip?: () => void }) {
  const t = useT();
  const shown = useShown();
  const [{ at, last, step }, setMove] = useState({ at: 0, last: -1, step: 1 });
  const touched = useRef(0);

  const move = (by: 1 | -1) => setMove({ at: (at + by + slides.length) % slides.length, last: at, step: by });

  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(move, secondsPerSlide * 1000, 1);
    return () => clearTimeout(timer);
  });

  const endTouch = (event: TouchEvent) => {
    const distance = (event.changedTouches[0]?.clientX ?? 0) - touched.current;
    if (Math.abs(distance) > swipe) move(distance < 0 ? 1 : -1);
  };

  const stateOf = (slide: number) => {
    if (slide === at) return 'shown';
    return slide === last ? 'left' : '';
  };

  return (
    <section className="slider" style={{ '--step': step } as React.CSSProperties}>
      <header>
        <Logo width={110} />
        {onSkip && (
          <button type="button" className="plain link" onClick={onSkip}>
            {t('Skip')}
          </button>
        )}
      </header>
      <div
        className="slides"
        onTouchStart={event => {
          touched.current = event.changedTouches[0]?.clientX ?? 0;
        }}
        onTouchEnd={endTouch}
      >
        {slides.map(({ image, header, subHeader }, slide) => (
          <figure key={image} className={stateOf(slide)}>
            <img src={image} alt="" height={290} />
            <figcaption>
              <h2>{t(header)}</h2>
              <p>{t(subHeader)}</p>
            </figcaption>
          </figure>
        ))}
      </div>
      <div className="slider-dots" aria-hidden="true">
        {slides.map(({ image }, slide) => (
          <i key={image} className={stateOf(slide)} />
        ))}
      </div>
    </section>
  );
}
