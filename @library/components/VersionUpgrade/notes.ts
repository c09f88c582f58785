/** The lines of the release notes with their numbers; empty if they can't be read. */
export function readNotes(descInfo: string | undefined): readonly string[] {
  try {
    const notes: unknown = descInfo ? JSON.parse(descInfo) : [];
    return Array.isArray(notes)
      ? notes.flatMap((note, at) => {
          const text = typeof note === 'string' ? note.trim() : '';
          return text ? [`${at + 1}. ${text}`] : [];
        })
      : [];
  } catch {
    return [];
  }
}

const megabyte = 1024 * 1024;
export const sizeText = (size?: number) => (size ? `${(size / megabyte).toFixed(1)}M` : '');
