import type { Id } from './common';

/** Something that was done with a lead or a partner. */
export interface ActivityEntry {
  message?: string;
  comment?: string;
  comments?: { disposition?: string; disposition_reason?: string; date?: string; comment?: string };
  created_by_name?: string;
  createdAt?: string;
}

export interface CommentEntry {
  comment?: string;
  commented_by_name?: string;
  createdAt?: string;
}

/** A stage that can come next. */
export interface NextStageRow {
  next_status_id?: Id;
  nextStatus?: string;
}
