import type { ReactNode } from 'react';
import './Details.css';

/** The cards of one record. What is in an `aside` stands at the right where there is room. */
export const Details = ({ children }: { children: ReactNode }) => <div className="details">{children}</div>;
