import {writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {codeOf, codePicture} from '../sandbox/codePicture';

/** The film that the camera of this process's browser shows. */
export const cameraFile = join(tmpdir(), `pellumo-camera-${process.pid}.y4m`);
export const CAMERA = [
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${cameraFile}`,
];

const [WIDTH, HEIGHT] = [480, 640];
/** The size of the part of the picture that the scanner reads, on an upright phone. */
const SEEN = 176;
const MARGIN = 4;

/** A picture file with a code. */
export const pictureOf = (text: string) => ({
  name: 'code.gif',
  mimeType: 'image/gif',
  buffer: codePicture(text),
});

/** Puts a code before the camera. The camera sees it when it is opened the next time. */
export function showToCamera(text: string) {
  const code = codeOf(text);
  const modules = code.getModuleCount();
  const cell = Math.floor(SEEN / (modules + 2 * MARGIN));
  const [left, top] = [WIDTH, HEIGHT].map(side => Math.floor((side - modules * cell) / 2)) as [
    number,
    number,
  ];
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (let y = 0; y < modules * cell; y += 1) {
    for (let x = 0; x < modules * cell; x += 1) {
      const isDark = code.isDark(Math.floor(y / cell), Math.floor(x / cell));
      if (isDark) light[(top + y) * WIDTH + left + x] = 16;
    }
  }
  const noColor = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const header = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420mpeg2\nFRAME\n`;
  writeFileSync(cameraFile, Buffer.concat([Buffer.from(header), light, noColor]));
}
