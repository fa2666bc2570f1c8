/** The picture is sharp enough to be printed, and for readers of small QR codes. */
const scale = 3;

async function load(address: string) {
  const picture = new Image();
  picture.src = address;
  await picture.decode();
  return picture;
}

/** The drawing without its photos: a picture made of a drawing loads nothing from elsewhere. */
function drawingOf(svg: SVGSVGElement) {
  const copy = svg.cloneNode(true) as SVGSVGElement;
  const { width, height } = svg.viewBox.baseVal;
  copy.setAttribute('width', String(width));
  copy.setAttribute('height', String(height));
  for (const photo of copy.querySelectorAll('image')) photo.remove();
  return load(`data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(copy))}`);
}

async function addRoundPhoto(canvas: CanvasRenderingContext2D, { href, x, y, width }: SVGImageElement) {
  // What the page has kept of the photo may lack the leave to be drawn.
  const file = await (await fetch(href.baseVal, { cache: 'no-store' })).blob();
  const address = URL.createObjectURL(file);
  const photo = await load(address);
  URL.revokeObjectURL(address);
  const [left, top, size] = [x, y, width].map(length => length.baseVal.value) as [number, number, number];
  const fit = size / Math.min(photo.width, photo.height);
  const [across, down] = [photo.width * fit, photo.height * fit];
  canvas.beginPath();
  canvas.arc(left + size / 2, top + size / 2, size / 2, 0, 2 * Math.PI);
  canvas.clip();
  canvas.drawImage(photo, left + (size - across) / 2, top + (size - down) / 2, across, down);
}

/** The drawing as a PNG's data URL, with its one photo cut round. */
export async function svgToPng(svg: SVGSVGElement) {
  const { width, height } = svg.viewBox.baseVal;
  const picture = Object.assign(document.createElement('canvas'), { width: width * scale, height: height * scale });
  const canvas = picture.getContext('2d') as CanvasRenderingContext2D;
  canvas.scale(scale, scale);
  canvas.drawImage(await drawingOf(svg), 0, 0, width, height);
  const photo = svg.querySelector('image');
  // A store that does not hand out its photos leaves the card without one.
  if (photo) await addRoundPhoto(canvas, photo).catch(() => {});
  return picture.toDataURL();
}
