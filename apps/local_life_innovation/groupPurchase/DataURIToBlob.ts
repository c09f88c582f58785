/** Makes a file of a picture that is given as its address. Stands ready: pictures are sent as the files they are. */
export function DataURIToBlob(uri: string): Blob {
  const comma = uri.indexOf(',');
  const [header, payload] = [uri.slice(0, comma), uri.slice(comma + 1)];
  const content = header.includes('base64')
    ? Uint8Array.from(atob(payload), sign => sign.charCodeAt(0))
    : decodeURIComponent(payload);
  return new Blob([content], {type: header.slice('data:'.length).split(';')[0]});
}
