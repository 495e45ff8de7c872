/** Width and height of a PNG, GIF or JPEG picture; nothing for other files. */
export function pictureSize(bytes: Buffer): { width: number; height: number } | undefined {
  if (bytes.length > 24 && bytes.readUInt32BE(0) === 0x89504e47)
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) };
  if (bytes.length > 10 && bytes.toString('latin1', 0, 4) === 'GIF8')
    return { width: bytes.readUInt16LE(6), height: bytes.readUInt16LE(8) };
  if (bytes.length < 2 || bytes.readUInt16BE(0) !== 0xffd8) return undefined;
  // A JPEG is a row of segments; the one of the frame (c0 to c3) holds the size.
  for (let place = 2; place + 9 < bytes.length; place += 2 + bytes.readUInt16BE(place + 2))
    if ((bytes[place + 1] ?? 0) >= 0xc0 && (bytes[place + 1] ?? 0) <= 0xc3)
      return { width: bytes.readUInt16BE(place + 7), height: bytes.readUInt16BE(place + 5) };
  return undefined;
}
