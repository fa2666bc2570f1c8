import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import './Table.css';

interface Column<Row> {
  title: string;
  /** Stands below the title on phones: wide screens say it in each row. */
  phoneNote?: string;
  /** A second line stands in `small`: phones have room for two columns. */
  cell: (row: Row) => ReactNode;
  /** Stands at the right, each digit below its like. */
  isNumber?: true;
}

interface TableProps<Row> {
  columns: readonly Column<Row>[];
  rows: readonly Row[];
  keyOf: (row: Row) => string | number;
}

/** A few records with the same facts, in a card of their own. */
export function Table<Row>({ columns, rows, keyOf }: TableProps<Row>) {
  const t = useT();
  return (
    <div className="card table-card">
      <table className="table">
        <thead>
          <tr>
            {columns.map(({ title, phoneNote, isNumber }) => (
              <th key={title} className={isNumber && 'number'}>
                {t(title)}
                {phoneNote && <small className="phone-note">{t(phoneNote)}</small>}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(row => (
            <tr key={keyOf(row)}>
              {columns.map(({ title, cell, isNumber }) => (
                <td key={title} className={isNumber && 'number'}>
                  {cell(row)}
                </td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}
