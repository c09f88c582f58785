/** The app as a mini-program of the office messenger, built from the same sources. */
export const isMiniProgram = Boolean(import.meta.env['OSTAPP_PLATFORM']);
