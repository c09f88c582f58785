/** The moment at which every browser test begins. */
export const TEST_START = '2024-05-15T15:35:00+08:00';
