import './Photo.css';

/** The picture of those who have no photo. */
export const drawnHead = '/images/icons/default/user-profile-icon.svg';

/** A person's round photo. It stands beside the name, so screen readers pass it over. */
export const Photo = ({ src, size }: { src?: string; size: number }) => (
  <span className="photo" style={{ width: size, height: size }}>
    {src && (
      <img
        key={src}
        src={src}
        alt=""
        width={size}
        height={size}
        onError={({ currentTarget }) => {
          currentTarget.hidden = true;
        }}
      />
    )}
  </span>
);
