import type { PathName } from '../core/paths';
import type { Guard } from '../ui/screens/route';
import type { BuiltName } from './routes';

export type Gap = [screen: string, guard: Guard, below?: string];

/**
 * Screens that are not built yet: each shows the gap page behind its own guard. Once its row stands in a room's routes, it
 * has to go from here.
 */
export const gaps: Record<Exclude<PathName, BuiltName>, Gap> = {
};
