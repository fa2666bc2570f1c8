import './Photo.css';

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
