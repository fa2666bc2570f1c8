/** A text as it stands in HTML and XML. */
export const plain = (text: string) => text.replace(/[&<>"]/g, char => `&#${char.charCodeAt(0)};`);
