/*
 * Shows the testimonials whose status is on in a carousel, each with its author's photo or a drawn
 * head in its place. Nothing is drawn while the data is missing or when no entry is on, so the
 * heading never stands alone.
 */
import type { Testimonial } from '../../core/records/homepage';
import { isOn } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { capitalizeWord, textOf } from '../../core/text/words';
import { Carousel } from '../../ui/kit/pictures/Carousel';
import { drawnHead, Photo } from '../../ui/kit/pictures/Photo';
import './TestimonialsCard.css';

export function TestimonialsCard({ data = [] }: { data?: readonly Testimonial[] }) {
  const t = useT();
  // The length is checked after this filter: three entries that are all off must hide the card
  // just as an empty list does.
  const shown = data.filter(({ status }) => isOn(status));
  if (!shown.length) return null;
  return (
    <section className="testimonials">
      <h3>
        {t('What Our Associates Say')} <span>{t('About Us')}</span>
      </h3>
      <Carousel label="What Our Associates Say">
        {shown.map(({ name, message, photo_url }) => (
          <figure key={textOf(message)} className="card">
            <blockquote>{textOf(message)}</blockquote>
            <figcaption>
              <Photo src={photo_url || drawnHead} size={40} />
              {capitalizeWord(name)}
            </figcaption>
          </figure>
        ))}
      </Carousel>
    </section>
  );
}
