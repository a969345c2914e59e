import { deflateSync } from 'node:zlib';

/** An SVGA animation: a gold disc that grows and shrinks. */
export function animation(): Uint8Array<ArrayBuffer> {
  const frames = 40;
  const size = 200;
  const sprite = message(
    field(1, Buffer.from('disc.vector')),
    ...Array.from({ length: frames }, (_, frame) => {
      const scale = 0.75 + 0.25 * Math.sin((frame / frames) * 2 * Math.PI);
      const offset = (size * (1 - scale)) / 2;
      return field(
        2,
        message(
          float(1, 1),
          field(2, message(float(3, size), float(4, size))),
          field(3, message(float(1, scale), float(4, scale), float(5, offset), float(6, offset))),
          field(5, disc(size / 2)),
        ),
      );
    }),
  );
  const movie = message(
    field(1, Buffer.from('2.0.0')),
    field(2, message(float(1, size), float(2, size), int(3, 20), int(4, frames))),
    field(4, sprite),
  );
  return Uint8Array.from(deflateSync(movie));
}

const disc = (radius: number) =>
  message(
    int(1, 2),
    field(
      4,
      message(float(1, radius), float(2, radius), float(3, radius * 0.9), float(4, radius * 0.9)),
    ),
    field(10, message(field(1, message(float(1, 1), float(2, 0.72), float(3, 0.2), float(4, 1))))),
  );

// The file is one deflated protocol-buffer message.
const message = (...fields: Buffer[]) => Buffer.concat(fields);

const varint = (value: number): number[] =>
  value < 128 ? [value] : [(value & 127) | 128, ...varint(value >>> 7)];

const int = (id: number, value: number) => Buffer.from([id << 3, ...varint(value)]);

const field = (id: number, content: Buffer) =>
  Buffer.concat([Buffer.from([(id << 3) | 2, ...varint(content.length)]), content]);

function float(id: number, value: number) {
  const bytes = Buffer.alloc(5, (id << 3) | 5);
  bytes.writeFloatLE(value, 1);
  return bytes;
}
