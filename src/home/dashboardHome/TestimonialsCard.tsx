import type { Testimonial } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { capitalizeWord } from '../../core/text/words';
import { Carousel } from '../../ui/kit/Carousel';
import './TestimonialsCard.css';

export function TestimonialsCard({ data = [] }: { data?: readonly Testimonial[] }) {
  const t = useT();
  return (
    <section className="testimonials">
      <h3>
        {t('What Our Associates Say')} <span>{t('About Us')}</span>
      </h3>
      <Carousel label={t('What Our Associates Say')}>
        {data
          .filter(({ status }) => Number.parseInt(String(status), 10) === 1)
          .map(({ name, message, photo_url }) => (
            <figure key={name} className="card">
              <blockquote>{message}</blockquote>
              <figcaption>
                <img src={photo_url || '/images/icons/default/user-profile-icon.svg'} alt="" width={40} height={40} />
                {capitalizeWord(name)}
              </figcaption>
            </figure>
          ))}
      </Carousel>
    </section>
  );
}
