export const Clipboard = {
  setString(text: string) {
    void navigator.clipboard?.writeText(text).catch(() => {});
  },
  getString: async () => (await navigator.clipboard?.readText()) ?? '',
};
