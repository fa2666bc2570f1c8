/**
 * A horizontal rule; `className` adds to `divider` and doesn't replace it.
 */
export const Divider = ({ className = '' }: { className?: string }) => <hr className={`divider ${className}`} />;
