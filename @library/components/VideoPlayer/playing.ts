export type Player = {
  readonly videoId?: string;
  /** Goes to a time, in seconds. */
  seek(time: number): void;
  stop(): void;
  pause(): void;
  resume(): void;
  /** Plays the film from its beginning. */
  reset(): void;
  /** Lets the film fill the screen. */
  onToggleFullScreen(): void;
};

let current: Player | null = null;

/** The player that was started last. In the whole app only one film plays at a time. */
export const curVideoRef = {
  get: () => current,
  start(player: Player) {
    if (current !== player) current?.pause();
    current = player;
  },
  leave(player: Player) {
    if (current === player) current = null;
  },
};
