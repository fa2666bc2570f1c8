import { settings } from '../settings';
import type { UsersState } from '../store/users';

/** A few people hand over leads of the firm's earlier systems. */
export const mayMigrate = ({ user_details }: UsersState) =>
  settings.LEAD_MIGRATION_MOBILES.split(/[\s,]+/).includes(String(user_details?.mobile));
