/*
 * Shows the home page's promotions in a carousel on the theme's banner background. Missing data
 * gives two placeholders and no interval, an empty list gives nothing at all, and a filled one
 * gives slides with an interval of 5 seconds.
 */
import { useSignal } from '../../core/base/signal';
import { theme } from '../../core/page/theme';
import type { Banner } from '../../core/records/homepage';
import { textOf } from '../../core/text/words';
import { Frame } from '../../ui/kit/page/Frame';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Carousel } from '../../ui/kit/pictures/Carousel';
import { useWide } from '../../ui/kit/useWide';
import './BannerSlider.css';

const places = [1, 2].map(place => <Skeleton key={place} height="auto" />);

/**
 * `mp4` anywhere in the address selects the frame, otherwise it is drawn as a picture.
 */
const slide = ({ photo_url }: Banner) =>
  textOf(photo_url).includes('mp4') ? (
    <Frame key={photo_url} title="dashboard-banner-img" src={photo_url} />
  ) : (
    <img key={photo_url} src={photo_url} alt="" />
  );

/** Promotions. Without `data` they have not come yet. */
export function BannerSlider({ data }: { data?: readonly Banner[] }) {
  const wide = useWide();
  const { banner } = useSignal(theme);
  if (data && !data.length) return null;
  // The list is copied first because sort works in place and the array belongs to the caller.
  // Priorities 3, 1, 2 are shown as 1, 2, 3.
  return (
    <div className="home-banners" style={{ background: banner }}>
      <Carousel label="Offers" seconds={data && 5} endless={wide}>
        {data ? [...data].sort((a, b) => a.priority - b.priority).map(slide) : places}
      </Carousel>
    </div>
  );
}
