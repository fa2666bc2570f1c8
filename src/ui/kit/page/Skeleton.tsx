import './Skeleton.css';

interface SkeletonProps {
  width?: number | string;
  height: number | string;
}

/** Stands in the place and size of what is still loading. */
export const Skeleton = ({ width = '100%', height }: SkeletonProps) => (
  <span className="skeleton" style={{ width, height }} aria-hidden="true" />
);
