export type Player = {
  readonly videoId?: string;
  /** To that second. */
  seek(time: number): void;
  stop(): void;
  pause(): void;
  resume(): void;
  /** Plays from the beginning. */
  reset(): void;
  /** Fills the screen with its film. */
  onToggleFullScreen(): void;
};

let current: Player | null = null;

/** The player that was started last. One film plays at a time in the whole app. */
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
