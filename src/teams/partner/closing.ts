import type { Values } from '../../core/base/values';
import { callBackMoment, closingFieldsOf, closingRemark, momentOf } from '../../core/form/blocks/disposition';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import type { DmaAbout } from '../../core/records/partner';
import { getDispositions } from '../../core/requests/activities';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';

const callBack = 4;
/** A partner who is closed for this reason is blacklisted. */
const blacklisting = 8;

export const closingFields: readonly Field[] = closingFieldsOf(async () => {
  const reply = await ask(getDispositions);
  return reply && rowsIn(reply.userDisposition);
});

export const callBackFields: readonly Field[] = [callBackMoment, closingRemark];

/** What the server is told of a closed partner, or of a call back, which leaves him where he stands. */
export function toPartner(values: Values, dmaId: Id, { status }: DmaAbout, closes: boolean) {
  const disposition = closes ? Number(values.disposition_id) : callBack;
  const closed = disposition === blacklisting ? DmaStatus.BLACKLISTEDFIRM : DmaStatus.DEACTIVATE;
  return {
    data: [dmaId],
    status: closes ? closed : textOf(status) || undefined,
    disposition_id: disposition,
    disposition_reason: textOf(values.disposition_reason),
    remark: values.remark,
    date: closes ? undefined : momentOf(values),
  };
}
