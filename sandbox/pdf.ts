/** One page with a few lines, as Base64: the form in which the servers send reports. */
export function pdf(lines: readonly string[]) {
  // Parentheses enclose a text in PDF and a backslash escapes, so all three get a backslash: "a(b"
  // becomes "a\(b".
  const text = lines.map(line => `(${line.replace(/[\\()]/g, '\\$&')}) Tj T*`).join(' ');
  const content = `BT /F 14 Tf 20 TL 60 780 Td ${text} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  const starts: number[] = [];
  let file = '%PDF-1.4\n';
  for (const [at, object] of objects.entries()) {
    // Offsets count bytes. The length of the string serves because latin1 writes one byte for each
    // character.
    starts.push(file.length);
    file += `${at + 1} 0 obj\n${object}\nendobj\n`;
  }
  // A row of this table must be exactly 20 bytes long, the space before the line break included.
  const rows = starts.map(start => `${String(start).padStart(10, '0')} 00000 n \n`).join('');
  // One more than the objects, for the free entry 0 that opens the table.
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${rows}trailer\n<< /Size ${size} /Root 1 0 R >>`;
  return Buffer.from(`${file}${table}\nstartxref\n${file.length}\n%%EOF\n`, 'latin1').toString('base64');
}
