/** What the runtime must tell or ask of rooms that stand on it. The host's start-up fills it in. */
export type HostServices = {
  toast(text: string): void;
  reportError(error: unknown, context: Record<string, unknown>): void;
};

export const hostServices: HostServices = {
  toast: () => {},
  reportError: error => console.error(error),
};

export const provideHostServices = (services: Partial<HostServices>) => Object.assign(hostServices, services);
