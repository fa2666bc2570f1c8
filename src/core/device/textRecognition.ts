import { type Picture, takePicture } from './camera';
import { hasPlugin } from './shell';

const numberPatterns = {
  aadhaar: /^[2-9]\d{3}\s\d{4}\s\d{4}$/,
  pan: /^[A-Z]{5}\d{4}[A-Z]$/,
  cheque: /^[A-Z]{4}0[A-Z0-9]{6}$/,
};

export type DocumentNumber = keyof typeof numberPatterns;

interface RecognisedText {
  /** Missing where the device recognises no text. */
  lines?: { linetext: string[] };
  processedData?: 'not found';
}

/** Only phones recognise text, in a shell that was built with the plugin. */
export const recognizesText = () => hasPlugin('CapacitorPluginMlKitTextRecognition');

async function recognizeText(path: string): Promise<RecognisedText> {
  if (!recognizesText()) return { processedData: 'not found' };
  const { Filesystem } = await import('@capacitor/filesystem');
  const { CapacitorPluginMlKitTextRecognition: recogniser } = await import(
    '@pantrist/capacitor-plugin-ml-kit-text-recognition'
  );
  const { data } = await Filesystem.readFile({ path });
  const { blocks } = await recogniser.detectText({ base64Image: data as string });
  return { lines: { linetext: blocks.flatMap(block => block.lines.map(line => line.text)) } };
}

/** The last line that is wholly a number of this kind of document: "aadhaar", "pan" or "cheque" (its IFSC). */
export function matchDocumentNumber(lines: string[] | undefined, kind: string) {
  const pattern = new Map<string, RegExp>(Object.entries(numberPatterns)).get(kind);
  return pattern && lines?.findLast(line => pattern.test(line));
}

async function readNumber(path: string, kind: string) {
  const { lines } = await recognizeText(path);
  return matchDocumentNumber(lines?.linetext, kind) ?? 'NOT FOUND';
}

/** The number on a document's photo, without its spaces; nothing where none can be read. */
export async function numberOn({ path }: Picture, kind: DocumentNumber) {
  const text = await recognizeText(path).catch(() => undefined);
  return matchDocumentNumber(text?.lines?.linetext, kind)?.replace(/\s/g, '');
}

/** Takes a photo of a document and reads its number. Rejects when no photo was taken. */
export async function capturePhotoWithOcr(kind: string) {
  const picture = await takePicture();
  if (!picture) throw new Error('No photo was taken');
  return { image: picture.image, processedData: await readNumber(picture.path, kind) };
}

/** Reads a picture that is there already; the number comes without its spaces, and so does "NOTFOUND". */
export async function ocrFromImage({ image, path }: Picture, kind: string) {
  return { image, processedData: (await readNumber(path, kind)).replace(/\s/g, '') };
}
