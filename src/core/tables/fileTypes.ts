const types = {
  images: 'image/jpeg,image/png,image/gif',
  video: 'video/mp4,video/quicktime',
  pdf: 'application/pdf',
  audio: 'audio/mpeg,audio/wav,audio/*',
  excel: 'application/vnd.ms-excel,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** What a file field accepts: fileTypes('images', 'pdf'). */
export const fileTypes = (...kinds: (keyof typeof types)[]) => kinds.map(kind => types[kind]).join(',');

/** Said of an empty file: a download that was cut, or a file that only a cloud has. */
export const emptyFile = 'This file is empty. Please choose another one.';

/** "audio/*" takes every kind of audio. */
export const isAccepted = (accept: string, type: string) =>
  accept.split(',').some(taken => (taken.endsWith('*') ? type.startsWith(taken.slice(0, -1)) : type === taken));
