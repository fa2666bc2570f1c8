import { optionsOf } from '../core/form/blocks/choice';
import { url } from '../core/http/url';
import { fetchLenderMasterList } from '../core/requests/lenderForms';

/** One of the lists that lenders have of their own. Some forms keep the text in place of the id. */
export const lenderList = (key: string, kept: 'id' | 'value' = 'id') =>
  optionsOf(fetchLenderMasterList, () => ({ param: url`${key}` }), kept, 'value');
