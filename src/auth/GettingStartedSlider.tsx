/*
 * Draws a logo, an optional Skip button and a carousel of three captioned pictures. The texts stay
 * in English in the slides array and are translated while drawing, so a change of language needs
 * no change to the data.
 */
import { useT } from '../core/text/text';
import { Carousel } from '../ui/kit/pictures/Carousel';
import { Logo } from '../ui/kit/pictures/Logo';
import './GettingStartedSlider.css';

/**
 * The image path also serves as the React key, so no two slides may share a picture. A new header
 * or subHeader needs a translation under exactly these words.
 */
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

/** What the app is good for, in pictures that move on by themselves. */
export function GettingStartedSlider({ onSkip }: { onSkip?: () => void }) {
  const t = useT();
  // Skip appears only when a handler is passed. The pictures have an empty alt because the caption
  // beside them carries the message.
  return (
    <section className="slider">
      <header>
        <Logo width={110} />
        {onSkip && (
          <button type="button" className="plain link" onClick={onSkip}>
            {t('Skip')}
          </button>
        )}
      </header>
      <Carousel label="Get Started" seconds={5} endless>
        {slides.map(({ image, header, subHeader }) => (
          <figure key={image}>
            <img src={image} alt="" height={290} />
            <figcaption>
              <h2>{t(header)}</h2>
              <p>{t(subHeader)}</p>
            </figcaption>
          </figure>
        ))}
      </Carousel>
    </section>
  );
}
