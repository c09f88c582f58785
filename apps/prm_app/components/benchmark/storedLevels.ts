import type {Levels} from '../../api/consumption';

/** As cards keep it among their filters. */
export type StoredLevels = {highLevelComparison: boolean; sameLevelComparison: boolean};

/** With whom a card compares, as the switches take it. */
export const storedLevels = (
  {highLevelComparison: highLevel, sameLevelComparison: sameLevel}: StoredLevels,
  change: (changes: Partial<StoredLevels>) => void,
) => ({
  levels: {highLevel, sameLevel},
  onLevels: (changes: Partial<Levels>) =>
    change({
      ...(changes.highLevel !== undefined && {highLevelComparison: changes.highLevel}),
      ...(changes.sameLevel !== undefined && {sameLevelComparison: changes.sameLevel}),
    }),
});
